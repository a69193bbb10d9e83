/*
 * Registers with ServiceRegistry one factory for each small interface, so that code which knows
 * only the interface reaches the class behind it. The runtime calls Prepare by itself, and no
 * start code has to. Some factories hand out the shared Manager instance, whose state the rest of
 * the game sees too; the others make a plain object with new.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Quillo.Engine;
using Quillo.Game.Activities;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Analytics.Sending;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Data.Remote;
using Quillo.Game.Gallery;
using Quillo.Game.Level.Activities;
using Quillo.Game.Lobby.Buttons;
using Quillo.Game.Net.Push;
using Quillo.Game.Offers;
using Quillo.Game.Offers.NewChef;
using Quillo.Game.Sdk.Plugins.Analytics;
using Quillo.Game.Start.Reports;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Sequence;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Start;

/// <summary>
/// A lower room that wants something of a higher one asks for it by a small interface of its own. Here stands who answers.
/// Nobody is made before somebody asks.
/// </summary>
internal static class FloorLinks
{
    /// <summary>
    /// Runs once, before other code of this assembly is used, so nothing here may count on a stage
    /// or a started game. The language demands a static method without parameters or result.
    /// </summary>
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Tools and tests use parts of the game without starting it.")]
    internal static void Prepare()
    {
        ServiceRegistry.Prepare<IEventSender>(static () => Manager<EventSender>.Instance);
        ServiceRegistry.Prepare<IAnalyticsSettings>(static () => Manager<ChangeableConfig>.Instance);
        ServiceRegistry.Prepare<IMessageAddress>(static () => new MessageAddress());
        ServiceRegistry.Prepare<IPlayerProgress>(static () => Manager<ClientMgr>.Instance);
        ServiceRegistry.Prepare<IFoodStreet>(static () => Manager<FSModel>.Instance);
        ServiceRegistry.Prepare<IBoostStock>(static () => Manager<StoreUIModel>.Instance);
        ServiceRegistry.Prepare<IRefills>(static () => new Refills());
        ServiceRegistry.Prepare<IBeginnerOffers>(static () => new BeginnerOffers());
        ServiceRegistry.Prepare<IPackSellers>(static () => new PackSellers());
        ServiceRegistry.Prepare<IGemBonus>(static () => Manager<NewChefModel>.Instance);
        ServiceRegistry.Prepare<IAwardProgress>(static () => Manager<AchievementModel>.Instance);
        // This interface and the next two lead to the same ActivityList, so what is changed
        // through one shows in the others.
        ServiceRegistry.Prepare<ILevelActivities>(static () => Manager<ActivityList>.Instance);
        ServiceRegistry.Prepare<IPopMethods>(static () => Manager<ActivityList>.Instance);
        ServiceRegistry.Prepare<IActivityReceiver>(static () => Manager<ActivityList>.Instance);
    }
}
