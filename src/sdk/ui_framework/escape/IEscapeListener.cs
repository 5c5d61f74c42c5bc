namespace Q7RModule.Quokka;

/// <summary>Something that can get the back key from <see cref="EscapeButtonHandler"/>.</summary>
public interface IEscapeListener
{
    void OnEscape();
}
