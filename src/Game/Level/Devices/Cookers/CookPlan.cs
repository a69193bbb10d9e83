using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>
/// What becomes of a food in a cooker, and when. A food that is turned cooks on both sides and then burns; any other
/// cooks once and then burns, or is handed on at once.
/// </summary>
internal sealed class CookPlan
{
    /// <summary>The time of a phase that a food does not have.</summary>
    public const float None = -1;

    private readonly FormulaConfig?[] _formulas;

    public CookPlan(CookRegionConfig cooker, MapConfigSet map, int material, int level)
    {
        var place = 0;
        while (cooker.SupplyMaterialList[place] != material)
            place++;
        _formulas =
        [
            Formula(cooker.PhaseFormulaId1_List),
            Formula(cooker.PhaseFormulaId2_List),
            Formula(cooker.PhaseFormulaId3_List),
        ];
        First = Time(0, cooker.PhaseTime1);
        Second = Time(1, cooker.PhaseTime2);
        Third = Time(2, cooker.PhaseTime3);

        FormulaConfig? Formula(IReadOnlyList<int> ids) => ids[place] >= 1 ? map.GetFormulaConfigById(ids[place]) : null;

        float Time(int phase, IReadOnlyList<float> times) => _formulas[phase] is null ? None : times[level];
    }

    /// <summary>Seconds in which the food, or its first side, is cooked.</summary>
    public float First { get; }

    /// <summary>For a food that is turned, the seconds of its second side; for any other those until it burns.</summary>
    public float Second { get; }

    /// <summary>For a food that is turned, the seconds in which that must be done, and again those until it burns.</summary>
    public float Third { get; }

    public float SecondsOf(int phase) => phase switch
    {
        0 => First,
        1 => Second,
        _ => Third,
    };

    public bool NeedsTurn => Third != None;

    public bool TakesRawFood => _formulas[0] is { Ingredients.Count: > 0 };

    /// <summary>What the first phase makes.</summary>
    public int FirstProduct => ProductOf(0);

    /// <summary>What the food is when it is ready.</summary>
    public int Result => ProductOf(NeedsTurn ? 1 : 0);

    /// <summary>What a phase has made when it is over; 0 for nothing.</summary>
    public int ProductOf(int phase) => _formulas[phase]?.OutPut ?? 0;
}
