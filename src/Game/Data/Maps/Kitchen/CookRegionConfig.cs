using System.Text.Json.Serialization;

namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>A cooker on the desk. Rows of one area become a single device that cooks several foods.</summary>
public sealed class CookRegionConfig
{
    public int Id { get; set; }
    public int AreaId { get; set; }
    public string Name { get; set; } = "";

    /// <summary>The food this row cooks.</summary>
    public int SupplyMaterial { get; set; }

    /// <summary>1 when the cooker starts by itself.</summary>
    public int AutoStart { get; set; }

    public int AutoGatherCount { get; set; }

    /// <summary>Seconds by upgrade level, like the times of the other phases.</summary>
    public IReadOnlyList<float> PhaseTime1 { get; set; } = [];

    public int PhaseFormulaId1 { get; set; }
    public IReadOnlyList<float> PhaseTime2 { get; set; } = [];
    public int PhaseFormulaId2 { get; set; }
    public IReadOnlyList<float> PhaseTime3 { get; set; } = [];
    public int PhaseFormulaId3 { get; set; }

    /// <summary>1 when the cooker shows its green, yellow and red bars.</summary>
    public int ProgressBarStyle { get; set; }

    public string AudioBegin { get; set; } = "";
    public string AudioWork { get; set; } = "";
    public string AudioEnd { get; set; } = "";
    public string AudioBurnt { get; set; } = "";
    public int ActionInstantCook { get; set; }

    /// <summary>The node of the map on which the device hangs.</summary>
    public string HungNode { get; set; } = "";

    public string AnimNode { get; set; } = "";

    /// <summary>One of <see cref="PropKind"/>.</summary>
    public int AnimType { get; set; }

    /// <summary>By upgrade level.</summary>
    public IReadOnlyList<float> AnimSpeedRatio { get; set; } = [];

    public bool IsDirectServeToCustomer { get; set; }

    /// <summary>The area of the cooker that sets this device off.</summary>
    public int TriggerCooker { get; set; }

    /// <summary>Entry i is the upgrade level from which the picture "food" + (i + 1) shows.</summary>
    public IReadOnlyList<int> FoodUnlock { get; set; } = [];

    public string BindScaleNode { get; set; } = "";

    /// <summary>
    /// The device cooks several foods, or dishes of several parts, if only one. This and all that follows comes from the
    /// merged rows.
    /// </summary>
    [JsonIgnore]
    public bool IsCombinedFoodCook { get; set; }

    [JsonIgnore]
    public IReadOnlyList<int> SupplyMaterialList { get; set; } = [];

    [JsonIgnore]
    public IReadOnlyList<int> PhaseFormulaId1_List { get; set; } = [];

    [JsonIgnore]
    public IReadOnlyList<int> PhaseFormulaId2_List { get; set; } = [];

    [JsonIgnore]
    public IReadOnlyList<int> PhaseFormulaId3_List { get; set; } = [];

    /// <summary>What the supplied foods are made of; a food made of nothing counts as itself.</summary>
    [JsonIgnore]
    public IReadOnlyList<int> IngredientsList { get; set; } = [];

    internal CookRegionConfig Clone() => (CookRegionConfig)MemberwiseClone();
}
