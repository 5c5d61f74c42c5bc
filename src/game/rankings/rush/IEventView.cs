namespace Lexiglade.Rankings;

/// <summary>Shows the state of the rush, and is told when that has changed.</summary>
public interface IEventView
{
    void Redraw();
}
