using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Window;

/// <summary>How goods move on their shelves.</summary>
internal static class StoreMotion
{
    private const float Apart = 0.04f;
    private const float Height = 46;

    /// <summary>A glint goes from one to the next.</summary>
    private const float PacksWithGlint = 6;

    /// <summary>Lets the goods of a cell drop onto the shelf, one after the other.</summary>
    public static void Land(SceneObject cell, int index)
    {
        if (cell.Get<Animator>() is { State: "stay" } animator)
            animator.Play("stay", 1 - ((index + 1) / PacksWithGlint));
        var goods = cell.Find("icon")!;
        var place = goods.Transform.AnchoredPosition;
        goods.Alpha = 0;
        goods.Transform.AnchoredPosition = place + new Vector2(0, Height);
        goods.After(index * Apart, () =>
        {
            goods.FadeTo(1, 0.1f);
            goods.Transform.MoveAnchoredTo(place, 0.2f, Ease.InQuad);
        });
    }

    /// <summary>Says what the crossed-out clip beside a price means.</summary>
    public static void ExplainNoAds(SceneObject mark) =>
        (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)?.ShowTipMsg(Texts.Get("&key.UI_store_no_ads"), mark);

    /// <summary>Goods that are tapped hop.</summary>
    public static void Hop(SceneObject goods)
    {
        var place = goods.Transform.AnchoredPosition;
        goods.FinishTweens();
        goods.Stage.Tweens.Sequence()
            .Append(goods.Transform.MoveAnchoredTo(place + new Vector2(0, 12), 0.1f))
            .Append(goods.Transform.MoveAnchoredTo(place, 0.12f, Ease.InQuad));
    }
}
