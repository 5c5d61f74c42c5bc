using Q7RPlatform.Core;

namespace Corvella.Promotion;

public interface IZoneUpdater
{
    void UpdateZone();
}

/// <summary>The modules that adjust the zone list once it has loaded.</summary>
public sealed class ZoneUpdaterList : BaseInterfaceList<IZoneUpdater>
{
    public void UpdateZones() => Traverse(updater => updater.UpdateZone());
}
