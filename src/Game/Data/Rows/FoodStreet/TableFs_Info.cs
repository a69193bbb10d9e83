namespace Quillo.Game.Data.Rows.FoodStreet;

/// <summary>A restaurant of the Food Street. A map is a Food Street map exactly when a row names it.</summary>
public sealed class TableFs_Info : TableBase
{
    public int id;

    /// <summary>The map id.</summary>
    public int Cooking_Id;

    public int Open_Level;
    public int Currency_Id;
    public float Currency_Price;
    public float Currency_Ratio;
    public string DoubleRV_Name = "";
    public string Icon_Name = "";
    public string DoubleIcon_Name = "";
    public string Pop_Name = "";
    public string NewRestaurant_Name = "";
    public string EnterIcon_Name = "";

    public override int GetID() => id;
}
