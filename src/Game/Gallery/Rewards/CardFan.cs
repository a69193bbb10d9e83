using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.Gallery.Rewards;

/// <summary>The player's cards of a full page, spread like a hand of cards with the best one in the middle.</summary>
internal static class CardFan
{
    private const int MostCards = 11;
    private const int CardsOfFullFan = 9;
    private const float Radius = 472;
    private const float Angle = 54;
    private const float Lean = 0.74f;
    private const float CardScale = 0.55f;
    private const float Apart = 0.05f;
    private const float Seconds = 0.3f;

    /// <param name="top">Where the middle card comes to lie.</param>
    /// <param name="page">The page and its prize.</param>
    public static void Spread(SceneObject top, RewardConfig page)
    {
        var album = Manager<GalleryModelManager>.Instance;
        var cards = Manager<GalleryConfigManager>.Instance.GetCardConfigs(page)
            .Where(card => album.IsMyCard(card.CardId))
            .OrderBy(static card => card.CardStar)
            .TakeLast(MostCards)
            .ToList();

        // From both ends inwards, so that better cards lie over others.
        for (var i = 0; i < cards.Count; i++)
            Deal(top, cards[i], i, AngleOf(i % 2 == 0 ? i / 2 : cards.Count - 1 - (i / 2), cards.Count));
    }

    private static float AngleOf(int place, int count) =>
        count == 1 ? 0 : ((2f * place / (count - 1)) - 1) * Angle * Math.Min(1, (float)count / CardsOfFullFan);

    private static void Deal(SceneObject top, CardConfig card, int turn, float degrees)
    {
        var cell = GalleryCardCellController.Create(top);
        cell.Init(card, GalleryCardCellController.DisplayType.Info);
        cell.Transform.Scale = Vector2.Zero;
        cell.Transform.LocalPosition = new Vector2(0, -Radius / 2);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        cell.Object.After(turn * Apart, () =>
        {
            cell.Transform.ScaleTo(CardScale, Seconds, Ease.OutBack);
            cell.Transform.MoveLocalTo(new Vector2(Radius * sin, Radius * (cos - 1)), Seconds);
            cell.Transform.TurnTo(-degrees * Lean, Seconds);
        });
    }
}
