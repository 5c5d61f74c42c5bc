/*
 * Trades the roles of two objects in SwapBuffer: a caller fills Back and then swaps, or swaps
 * first and fills the new Front.
 */
namespace Q7RPlatform.Tallyboard.Template;

public interface IBufferObject
{
    string Name { get; }

    void SetActiveObject(bool active);
    void OnChangedToFrontBuffer();
    void OnChangedToBackBuffer();
}

/// <summary>Two objects of the same type. One is shown while the other is filled.</summary>
public sealed class DoubleBufferingObject<T> where T : IBufferObject
{
    public DoubleBufferingObject(T first, T second)
    {
        (Front, Back) = (first, second);
        Front.SetActiveObject(true);
        Back.SetActiveObject(false);
    }

    public T Front { get; private set; }
    public T Back { get; private set; }

    public void SwapBuffer()
    {
        Front.SetActiveObject(false);
        Back.SetActiveObject(true);
        (Front, Back) = (Back, Front);
        // The callbacks run after roles and active flags have changed, so the old front is already
        // hidden.
        Front.OnChangedToFrontBuffer();
        Back.OnChangedToBackBuffer();
    }
}
