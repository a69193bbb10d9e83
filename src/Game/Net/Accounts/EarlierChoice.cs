using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Net.Accounts;

/// <summary>
/// While the server had not answered, earlier versions of the game let the next player go on with the kitchen of the one before, and
/// noted whose it was. Each gets their own, as if that had never been.
/// </summary>
internal sealed class EarlierChoice(StorageManager storage, PreferenceStore preferences)
{
    private const string Key = "SaveChoiceOpen";

    /// <summary>The kitchen is the player's own, and not sent.</summary>
    private const int OnlyHere = 1;

    /// <summary>It is another player's, and the server lacks what was played in it last.</summary>
    private const int KeptInPart = 3;

    /// <returns>Whether the server may have another save of this player.</returns>
    public bool Settle()
    {
        if (!preferences.HasKey(Key))
            return false;
        var choice = preferences.GetInt(Key);
        preferences.DeleteKey(Key);
        storage.CountAllAsPlay();
        if (choice == OnlyHere)
            return true;

        // Nothing but the time when it began tells whose it is.
        var common = storage.GetStorage<StorageCommon>();
        if (choice == KeptInPart)
            storage.PutAway($"{common.InstalledAt}");
        TakeOut($"{common.PlayerId}");
        return true;
    }

    /// <summary>Gives a player back what was played last in their kitchen, if that was left here.</summary>
    /// <param name="beganAt">When the kitchen began that the server has of this player.</param>
    public bool GiveBack(string beganAt)
    {
        if (!storage.HasAway(beganAt))
            return false;
        TakeOut(beganAt);
        return true;
    }

    /// <summary>The kitchen is another one, but who has signed in stays signed in.</summary>
    private void TakeOut(string name)
    {
        var common = storage.GetStorage<StorageCommon>();
        var player = PlayerIdentity.Of(common);
        if (!storage.TakeOut(name))
            common.InstalledAt = (ulong)Clock.ServerNow;
        player.PutInto(common);
    }
}
