namespace Q7RModule.Core;

/// <summary>What can be handed the back key by the module core's <see cref="EscapeButtonHandler"/>.</summary>
public interface IEscapeListener : Quokka.IEscapeListener;

/// <summary>The twin of the popups' handler of the back key, with listeners and locks of its own.</summary>
public sealed class EscapeButtonHandler : Quokka.EscapeRouter<EscapeButtonHandler>;
