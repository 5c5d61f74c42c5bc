namespace Q7RModule.Quokka;

/// <summary>What can be handed the back key by <see cref="EscapeButtonHandler"/>.</summary>
public interface IEscapeListener
{
    void OnEscape();
}
