namespace Quillo.Game.Data.Rows.FoodStreet;

/// <summary>A restaurant of the Food Street. A map is a Food Street map exactly when a row names it.</summary>
public sealed class TableFs_Info : TableBase
{
    [Row("chapter")] public int id;

    /// <summary>The map id.</summary>
    [Restaurant] public int Cooking_Id;

    [Level] public int Open_Level;
    [Wallet] public int Currency_Id;
    public float Currency_Price;
    public float Currency_Ratio;

    [Sprite("StreetAtlas/*"), Sprite("StreetAtlas/*-closed")]
    public string Icon_Name = "";

    [Sprite("StreetAtlas/*")] public string DoubleIcon_Name = "";

    /// <summary>Stands on the button for a video that doubles what a level pays.</summary>
    [Sprite("StreetAtlas/*")] public string DoubleRV_Name = "";

    [Window] public string Pop_Name = "";
    [Window] public string NewRestaurant_Name = "";
    [Sprite] public string EnterIcon_Name = "";

    public override int GetID() => id;
}
