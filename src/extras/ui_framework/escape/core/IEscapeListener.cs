namespace Q7RModule.Core;

/// <summary>What can be handed the back key by the module core's <see cref="EscapeButtonHandler"/>.</summary>
public interface IEscapeListener : Quokka.IEscapeListener;
