namespace Q7RModule.Core;

/// <summary>
/// Handles the back key like the popups' <see cref="Quokka.EscapeButtonHandler"/>, but with listeners and locks of its own.
/// </summary>
public sealed class EscapeButtonHandler : Quokka.EscapeRouter<EscapeButtonHandler>;
