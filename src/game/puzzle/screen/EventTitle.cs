using Lexiglade.Events;
using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>Shows an event's name on a coloured plate, because the name is too long for the place of a level's title.</summary>
public sealed class EventTitle(Text title)
{
    private const float Width = 328;

    /// <summary>Null until the first event level. The plate is a child of the title, and so fades with it.</summary>
    private SceneObject? plate;

    /// <param name="season">Null hides the plate.</param>
    public void Show(EventInfo? season)
    {
        if (season != null && plate == null)
        {
            plate = title.Owner.Sheet("Plate", Width, 54, corner: 16, season.Tone, lip: 5).Put(284, 59).Owner;
            plate.Label("Name", season.eventName, 31, season.Tone).Fit(Width - 36);
        }

        plate?.Active = season != null;
    }
}
