namespace Q7RModule.Core;

/// <summary>The twin of the popups' handler of the back key, with listeners and locks of its own.</summary>
public sealed class EscapeButtonHandler : Quokka.EscapeRouter<EscapeButtonHandler>;
