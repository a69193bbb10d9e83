using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.UI.Effects;

/// <summary>Flies small icons across the screen, above all windows.</summary>
public sealed class EffectManager
{
    private const string Icon = "UI/Basic/UITemplates/Efx_Currency_Fly";
    private const float Apart = 0.03f;
    private const int MostIcons = 10;
    private const int MostPaid = 5;
    private const float PaymentSeconds = 0.45f;
    private const float PaidScale = 0.7f;

    private static Stage Stage => Stage.Current;

    /// <summary>Where flying things live.</summary>
    public static SceneObject EffectRoot => Manager<UIManager>.Instance.Root.Root.Find("UIEffect")!;

    /// <summary>Something is still on its way across the screen. What a level keeps there for its next flight is hidden.</summary>
    public static bool IsFlying => EffectRoot.Children.Any(static icon => icon.ActiveSelf && icon.Get<FlyTransformEffect>() is not null);

    /// <summary>Flies copies of a picture along random curves.</summary>
    /// <param name="sprite">The picture.</param>
    /// <param name="srcPos">The start in the world.</param>
    /// <param name="destPos">The end in the world.</param>
    /// <param name="time">Seconds of each flight.</param>
    /// <param name="objNum">How many.</param>
    /// <param name="action">Called after the time of one flight.</param>
    /// <param name="scale">The size of the picture.</param>
    /// <param name="adjustEffectNum">Takes a suitable count for a large amount.</param>
    /// <returns>Seconds until all is over.</returns>
    public float FlySprite(
        Sprite? sprite, Vector2 srcPos, Vector2 destPos, float time, int objNum, Action? action = null, float scale = 1, bool adjustEffectNum = false)
    {
        var count = !adjustEffectNum ? objNum : objNum < 10 ? 2 : Math.Min(MostIcons, objNum / 10 * 4);
        for (var i = 0; i < count; i++)
            Fly(MakeIcon(sprite, scale), srcPos, destPos, Bend(srcPos, destPos, 0.4f), time, i * Apart);
        CallLater(time, action);
        return time + LengthOfDelays(count);
    }

    /// <summary>Flies at most ten icons of a currency out of a small cloud.</summary>
    public float FlyCurrency(Vector2 srcPos, Vector2 destPos, float time, int count, Action? action, RewardType rewardType)
    {
        count = Math.Min(count, MostIcons);
        for (var i = 0; i < count; i++)
        {
            var start = srcPos + new Vector2(Stage.Random.NextSingle() - 0.5f, Stage.Random.NextSingle() - 0.5f);
            Fly(MakeIcon(GetCurrencySprite(rewardType), 1), start, destPos, Bend(srcPos, destPos, 0.6f), time, i * Apart, SoundOf(rewardType));
        }

        CallLater((count * Apart) + time, action);
        return time + LengthOfDelays(count);
    }

    /// <summary>
    /// Flies a reward, which the player holds already, to where it is kept. The counter there falls back by the amount and
    /// rolls up when the icons land. Rewards without such a place do not fly, and do not call back.
    /// </summary>
    public void FlyReward(int rewardId, int rewardNum, Vector2 srcPos, float time, Action? action = null)
    {
        if (Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId) is not { } reward)
        {
            Stage.Log.Error($"FlyReward {rewardId} error ");
            return;
        }

        var type = (RewardType)reward.Type;
        if (type == RewardType.Boost)
            FlyBoosts(reward, rewardNum, srcPos, time, action);
        else
            FlyReward(type, rewardNum, srcPos, time, action);
    }

    /// <summary>The same for what the currency bar counts.</summary>
    public void FlyReward(RewardType type, int amount, Vector2 srcPos, float time, Action? action = null)
    {
        if (CurrencyUtils.InsUi?.ImageOf(type) is { } target)
            FlyToBar(type, amount, srcPos, target.Transform.Position, time, action);
    }

    /// <summary>What the player has paid flies out of its counter to what they get for it.</summary>
    public void FlyPayment(ItemData cost, Vector2 place)
    {
        var type = (ResourceId)cost.Id switch
        {
            ResourceId.Coin => RewardType.Coin,
            ResourceId.Star => RewardType.Star,
            _ => RewardType.FsCrepe,
        };
        if (CurrencyUtils.InsUi?.ImageOf(type) is { } purse)
            FlySprite(purse.Sprite, purse.Transform.Position, place, PaymentSeconds, Math.Min(cost.Count, MostPaid), scale: PaidScale);
    }

    public static Sprite? GetCurrencySprite(RewardType rewardType) => CommonUtils.GetRewardImage(rewardType switch
    {
        RewardType.Coin => "icon_small_currency_coin",
        RewardType.Energy or RewardType.FsEnergy => "icon_small_currency_energy",
        RewardType.InfinityEnergy or RewardType.FsInfinityEnergy => "icon_small_game_infinityenergy",
        RewardType.Star => "icon_small_currency_star",
        RewardType.FsStar => "icon_small_currency_fsstar",
        RewardType.FsCrepe => "icon_small_currency_fscrepe",
        RewardType.FsBento => "icon_small_currency_fsbento",
        _ => "icon_small_currency_diamond",
    });

    /// <summary>An icon that is ready to fly.</summary>
    public static SceneObject MakeIcon(Sprite? sprite, float scale)
    {
        var icon = Stage.Templates.Make(Icon, EffectRoot)!;
        var image = icon.Find("Image")!;
        image.Get<Image>()!.Sprite = sprite;
        image.Transform.Scale = new Vector2(scale);
        return icon;
    }

    /// <summary>A random point beside the way, towards which a flight bends.</summary>
    /// <param name="from">The start.</param>
    /// <param name="to">The end.</param>
    /// <param name="most">How far aside at most, in parts of the way across.</param>
    public static Vector2 Bend(Vector2 from, Vector2 to, float most) => from + ((to - from) * new Vector2(
        most * ((2 * Stage.Random.NextSingle()) - 1),
        float.Lerp(0.2f, 0.9f, Stage.Random.NextSingle())));

    private static string SoundOf(RewardType landing) => landing switch
    {
        RewardType.Coin or RewardType.FsCrepe => SfxNameConst.coin_add,
        RewardType.Star or RewardType.FsStar => SfxNameConst.star_lands,
        _ => SfxNameConst.add_diamond,
    };

    private void FlyToBar(RewardType type, int amount, Vector2 from, Vector2 to, float time, Action? action)
    {
        var counters = Manager<RewardCounters>.Instance;
        counters.HoldBack(type, amount);
        FlyCurrency(from, to, time, type == RewardType.InfinityEnergy ? 1 : amount, Land, type);

        void Land()
        {
            counters.LetGo(type, amount);
            action?.Invoke();
        }
    }

    private void FlyBoosts(RewardsConfig reward, int amount, Vector2 from, float time, Action? action)
    {
        if (IHomeWindow.Opened is not { } home)
            return;
        var count = Math.Min(amount, MostIcons);
        for (var i = 0; i < count; i++)
            FlySprite(CommonUtils.GetRewardImage(reward.SmallImage), from, home.ShelfOf((BoostTypeEnum)reward.BoostId), (i * Apart) + time, objNum: 1);
        CallLater((count * Apart) + time, action);
    }

    private static void Fly(SceneObject icon, Vector2 from, Vector2 to, Vector2 control, float time, float delay, string? sound = null) =>
        icon.GetOrAdd<FlyTransformEffect>().InitData(from, control, to, time, delay, () =>
        {
            icon.Destroy();
            if (sound is not null)
                Manager<AudioManager>.Instance.PlaySound(sound);
        });

    /// <summary>By a routine of its own, since tweens may all be stopped when a level ends.</summary>
    private static void CallLater(float seconds, Action? action) => Stage.Routines.Start(CommonUtils.DelayWork(seconds, action));

    private static float LengthOfDelays(int count) => Apart * count * (count - 1) / 2;
}
