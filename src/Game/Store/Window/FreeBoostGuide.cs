using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Home.Guides;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Window;

/// <summary>Leads new players to the boost that the store gives away.</summary>
internal static class FreeBoostGuide
{
    private const int Gift = (int)BoostTypeEnum.E_SupperCook;
    private const int GiftTutorial = 201;

    /// <summary>Until the player has looked around in the store.</summary>
    private const float SecondsToTab = 1.25f;
    private const float SecondsToGift = 1;

    /// <summary>Until the goods of a tab that was tapped have landed on their shelf.</summary>
    private const float SecondsToLand = 0.5f;

    private static bool IsDue =>
        !Manager<WorldGuideManager>.Instance.IsFinished(GuideStepEnum.E_BoostStore)
        && Manager<StoreUIModel>.Instance.IsBoostUnlocked(Gift)
        && Manager<StoreUIModel>.Instance.IsBoostFreeBuy(Gift);

    /// <summary>The store has opened.</summary>
    /// <param name="tab">Leads to the boosts.</param>
    /// <param name="isElsewhere">Whether the player looks at another tab.</param>
    public static void PointAtTab(SceneObject tab, Func<bool> isElsewhere) => PointAt(tab, SecondsToTab, isElsewhere, static button => new WorldGuideData(GuideStepEnum.E_BoostStore, button, Click(button))
    {
        IsSave = false,
        SubStep = 2,
    });

    /// <summary>The light falls on the boost with its picture.</summary>
    /// <param name="boost">The gift on its shelf.</param>
    /// <param name="isOpening">Whether the store has just opened there.</param>
    public static void PointAtGift(SceneObject boost, bool isOpening) => PointAt(
        boost,
        isOpening ? SecondsToGift : SecondsToLand,
        static () => true,
        static gift => new WorldGuideData(GuideStepEnum.E_BoostStore, gift, Click(gift.Find("ButtonFree")!))
        {
            TutorialId = GiftTutorial,
            SubStep = 3,
            Look = new GuideLook { HasCircle = true, Button = gift.Find("ButtonFree"), Surroundings = FindColumn(gift) },
        });

    /// <summary>Whoever speaks stands beside the gift: below it, the store's own cook has her place.</summary>
    private static Rect FindColumn(SceneObject gift)
    {
        var (boost, window) = (Rect.Around(gift.Transform), Rect.Around(gift.GetAbove<UIWindow>()!.Object.Transform));
        return new Rect(boost.Min with { Y = window.Min.Y }, boost.Max with { Y = window.Max.Y });
    }

    /// <summary>Whoever is quick has taken the gift before.</summary>
    private static void PointAt(SceneObject button, float seconds, Func<bool> isWanted, Func<SceneObject, WorldGuideData> makeGuide) => button.After(seconds, () =>
    {
        if (IsDue && isWanted())
            Manager<WorldGuideManager>.Instance.TryShowGuide(makeGuide(button));
    });

    private static Action Click(SceneObject button) => () => button.Get<Button>()!.Click();
}
