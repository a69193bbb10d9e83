using Quillo.Game.App.Root;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.App.Subsystems;

/// <summary>Makes the player's account ready, and has the save uploaded from then on.</summary>
public sealed class AccountSubSystem : SubSystem, IInitable
{
    public void Init()
    {
        _ = Manager<AccountManager>.Instance;
        Manager<StorageManager>.Instance.Exchange = Manager<ProfileExchange>.Instance;
    }
}
