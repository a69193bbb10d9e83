using Quillo.Game.Analytics;
using Quillo.Game.App.Events;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.Gallery;

/// <summary>Card fragments, blue and red. Of other colours the player never has any.</summary>
public sealed class DebrisModel
{
    public int GetValue(GalleryDebrisType type) => Find(type)?.GetValue() ?? 0;

    /// <summary>Adds at least 1; false, and no change, for less.</summary>
    public bool Add(GalleryDebrisType type, int count, ItemChangeReasonArgs reason, bool disEvent = true) =>
        count > 0 && Change(type, count, reason, disEvent);

    /// <summary>Pays at least 1; false, and no change, for less or when there are too few.</summary>
    public bool Cost(GalleryDebrisType type, int count, ItemChangeReasonArgs reason, bool disEvent = true) =>
        count > 0 && count <= GetValue(type) && Change(type, -count, reason, disEvent);

    private static StorageCookDebris? Find(GalleryDebrisType type)
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        return type switch
        {
            GalleryDebrisType.Blue => save.Debris,
            GalleryDebrisType.Red => save.DebrisRed,
            _ => null,
        };
    }

    private static bool Change(GalleryDebrisType type, int change, ItemChangeReasonArgs reason, bool disEvent)
    {
        if (Find(type) is not { } purse)
            return false;
        purse.SetValue((int)Math.Min(int.MaxValue, (long)purse.GetValue() + change));
        QuilloBI.SendItemChangeEvent(Item.Fragment, change, purse.GetValue(), reason);
        if (disEvent)
            Manager<EventDispatcher>.Instance.DispatchEvent(new DebrisChangedEvent(type, purse.GetValue(), change));
        return true;
    }
}
