using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Common.Cooking;

namespace Quillo.Game.Level.Hud;

/// <summary>The boosts with which a level has begun, in a row beside the kitchen.</summary>
internal sealed class StartBoostIcons(SceneObject row, ComboDisplay combo)
{
    /// <summary>The mark of a boost that an event gives for free, below its icon.</summary>
    public const string FreeMark = "BUffImage/UnlimitedState";

    private const float SecondsBetween = 0.2f;

    private readonly Dictionary<BoostTypeEnum, SceneObject> _icons = new()
    {
        [BoostTypeEnum.E_SupperCook] = row.Find("Buff1")!,
        [BoostTypeEnum.E_DoubleProfit] = row.Find("Buff2")!,
        [BoostTypeEnum.E_InstantCook] = row.Find("Buff3")!,
        [BoostTypeEnum.E_AddComboTime] = row.Find("Buff4")!,
    };

    public IEnumerable<SceneObject> All => _icons.Values;

    public SceneObject? Find(BoostTypeEnum boost) => _icons.GetValueOrDefault(boost);

    /// <summary>Shows them one after the other.</summary>
    public void ShowInTurn(IEnumerable<BoostTypeEnum> boosts)
    {
        foreach (var icon in _icons.Values)
        {
            icon.SetActive(false);
            icon.Find(FreeMark)!.SetActive(false);
        }

        var shown = 0;
        foreach (var boost in boosts)
        {
            var icon = _icons[boost];
            row.After(SecondsBetween * shown++, () =>
            {
                icon.SetActive(true);
                if (boost == BoostTypeEnum.E_AddComboTime)
                    combo.ShowMoreTime();
            });
        }
    }

    /// <summary>Shows them all at once.</summary>
    public void Show(IEnumerable<BoostTypeEnum> boosts)
    {
        foreach (var (boost, icon) in _icons)
        {
            var isUsed = boosts.Contains(boost);
            if (boost == BoostTypeEnum.E_AddComboTime && isUsed && !icon.ActiveSelf)
                combo.ShowMoreTime();
            icon.SetActive(isUsed);
        }
    }
}
