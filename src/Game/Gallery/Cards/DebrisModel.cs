using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Wallets;

namespace Quillo.Game.Gallery.Cards;

/// <summary>Card fragments, blue and red. Those of other colours are nowhere kept, so that the player never has any.</summary>
public sealed class DebrisModel
{
    public int GetValue(GalleryDebrisType type) => Find(type)?.GetValue() ?? 0;

    /// <summary>Changes the number and tells nobody.</summary>
    public void SetValue(GalleryDebrisType type, int amount) => Find(type)?.SetValue(amount);

    /// <summary>Adds at least 1; false, and no change, for less.</summary>
    public bool Add(GalleryDebrisType type, int count, ItemChangeReasonArgs reason, bool disEvent = true)
    {
        if (count < 1)
            return false;
        Change(type, count, reason, disEvent);
        return true;
    }

    /// <summary>Pays at least 1; false, and no change, for less or when there are too few.</summary>
    public bool Cost(GalleryDebrisType type, int count, ItemChangeReasonArgs reason, bool disEvent = true)
    {
        if (count < 1 || count > GetValue(type))
            return false;
        Change(type, -count, reason, disEvent);
        return true;
    }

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

    private void Change(GalleryDebrisType type, int change, ItemChangeReasonArgs reason, bool disEvent)
    {
        SetValue(type, (int)Math.Min(int.MaxValue, (long)GetValue(type) + change));
        Ledger.Book(Item.Fragment, change, GetValue(type), reason);
        if (disEvent)
            Manager<EventDispatcher>.Instance.DispatchEvent(new DebrisChangedEvent(type, GetValue(type), change));
    }
}
