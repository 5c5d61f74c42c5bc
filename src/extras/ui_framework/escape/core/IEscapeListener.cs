namespace Q7RModule.Core;

/// <summary>Something that can get the back key from the module core's <see cref="EscapeButtonHandler"/>.</summary>
public interface IEscapeListener : Quokka.IEscapeListener;
