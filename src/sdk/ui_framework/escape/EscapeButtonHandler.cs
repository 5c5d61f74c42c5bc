namespace Q7RModule.Quokka;

/// <summary>Passes Escape to the SDK's popups and, beneath them, to its current page.</summary>
public sealed class EscapeButtonHandler : EscapeRouter<EscapeButtonHandler>;
