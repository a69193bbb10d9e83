using Quillo.Game.Popups;

namespace Quillo.Game.Activities.FoodFestival;

/// <summary>The food festival has begun.</summary>
public sealed class CheckFoodFestival : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<FoodFestivalActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
