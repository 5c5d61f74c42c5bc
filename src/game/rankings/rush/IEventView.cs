namespace Lexiglade.Rankings;

/// <summary>Shows the state of the rush. <see cref="GildmoreRushManager"/> calls <see cref="Redraw"/> when that has changed.</summary>
public interface IEventView
{
    void Redraw();
}
