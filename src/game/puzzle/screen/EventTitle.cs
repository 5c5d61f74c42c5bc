using Lexiglade.Events;
using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>The name of an event on a plate of its colour, in the place of a level's title: it is too long for that.</summary>
public sealed class EventTitle(Text title)
{
    private const float Width = 356;

    /// <summary>Made with the first event level. It lies in the title, and so fades with it.</summary>
    private SceneObject? plate;

    /// <param name="season">None takes the plate away.</param>
    public void Show(EventInfo? season)
    {
        if (season != null && plate == null)
        {
            plate = title.Owner.Sheet("Plate", Width, 54, corner: 16, season.Tone, lip: 5).Put(298, 59).Owner;
            plate.Label("Name", season.eventName, 31, season.Tone).Fit(Width - 36);
        }

        plate?.Active = season != null;
    }
}
