using Quillo.Engine.Objects;
using Quillo.Game.Data.Common.Store;

namespace Quillo.Game.Store.Packs;

/// <summary>What a pack of gems brings in addition, for some players.</summary>
public interface IGemBonus
{
    /// <summary>The bonus comes behind the pack, as a surprise.</summary>
    bool IsSurprise { get; }

    /// <summary>Some packs bring more now than they usually do.</summary>
    bool IsRunning { get; }

    /// <summary>How many gems come with a pack that is paid now.</summary>
    int GemsFor(int shopItemId);

    /// <summary>What the player may expect who pays for a pack now; empty for nothing.</summary>
    string PromiseBonus(int shopItemId);

    /// <summary>The gems that come with a paid pack, once.</summary>
    int TakeBonus(int shopItemId, string promise);

    /// <summary>Shows the bonus on the pack's place on the shelf.</summary>
    void Mark(SceneObject cell, ShopConfig product);
}
