using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Guests;

/// <summary>What shines around a guest: the hearts of those who have cake, and combos over the order.</summary>
internal sealed class CustomerEffects(Customer guest)
{
    private const float ComboSeconds = 2;

    /// <summary>Over a dish, a combo hides none of its neighbours, which may still be wanted.</summary>
    private const float ComboSizeOverDish = 0.56f;

    /// <summary>The best combo is a feast the first time. As long as it goes on, each dish only reminds of it.</summary>
    private const float RepeatedVolume = 0.6f;

    /// <summary>How far above the feet the hearts rise.</summary>
    private static readonly Vector2 HeartsPlace = new(0, 40);

    private static readonly GamePrefabEnum[] ComboTemplates =
        [GamePrefabEnum.Combo3, GamePrefabEnum.Combo2, GamePrefabEnum.Combo4, GamePrefabEnum.Combo5];

    private SceneObject? _hearts;

    public void ShowHearts()
    {
        _hearts ??= Manager<GameItemPool>.Instance.GetClone(GamePrefabEnum.Happy);
        if (_hearts is null || guest.Avatar is not { } avatar)
            return;
        _hearts.Transform.Position = avatar.Figure.Transform.ToWorld(HeartsPlace);
        _hearts.SetActive(true);
    }

    public void HideHearts()
    {
        _hearts?.SetActive(false);
        _hearts = null;
    }

    public void AddCombo(int count)
    {
        if (guest.LevelCollection.GetComboConfig(count) is not { } combo)
            return;
        if (combo.GamePrefabEnum > 0 && count >= 3)
            ShowCombo(count);
        if (combo.Audio.Length > 0)
            Manager<AudioManager>.Instance.PlaySound(combo.Audio, volume: count > combo.ComboCount ? RepeatedVolume : 1);
    }

    private void ShowCombo(int count)
    {
        var kind = ComboTemplates[(count - 3) % ComboTemplates.Length];
        if (Manager<GameItemPool>.Instance.GetClone(kind) is not { } effect)
            return;
        effect.SetActive(true);
        Write("Number", $"+{GameHelper.GetComboReward(guest.LevelCollection, count)}");
        Write("Combo/Number_Cmobo", $"{count}");
        Write("Combo/Number_Combo_lingt", $"{count}");
        var order = guest.OrderController;
        effect.Transform.Position = (order.LastPrivideFoodTs ?? order.Object).Transform.Position;
        effect.Transform.Scale = new Vector2(order.IsProvideAll(relateUI: false) ? 1 : ComboSizeOverDish);
        order.SetFoodCheckedDelayTime(ComboSeconds);
        effect.After(ComboSeconds, () => effect.SetActive(false));

        void Write(string child, string text)
        {
            if (effect.Find(child)?.Get<Label>() is { } label)
                label.Text = text;
        }
    }
}
