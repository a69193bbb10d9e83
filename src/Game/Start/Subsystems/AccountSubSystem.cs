/*
 * Wires accounts and remote configuration into the engine's services and connects the storage to
 * the profile exchange. Everything happens once, in Init, and the order of its steps matters.
 */
using Quillo.Engine;
using Quillo.Game.Data.ConfigHub;
using Quillo.Game.Data.Remote;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Net.Players;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Subsystems;

/// <summary>Makes the player's account ready, and has the save uploaded from then on.</summary>
public sealed class AccountSubSystem : SubSystem, IInitable
{
    public void Init()
    {
        Stage.Current.Services.Set<IClientConfigSource>(new ServerConfigs());
        Stage.Current.Services.Set<IConfigHubSource>(Manager<UserGroupConfigManager>.Instance);
        // The instance is read only so that the account manager exists from here on.
        _ = Manager<AccountManager>.Instance;
        // An earlier choice between saves is settled before the storage gets its Exchange, so the
        // storage can't use the exchange with that choice still open.
        Manager<ProfileExchange>.Instance.SettleEarlierChoice();
        Manager<StorageManager>.Instance.Exchange = Manager<ProfileExchange>.Instance;
        TestGroups.Keep(Manager<ChangeableConfig>.Instance);
    }
}
