namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>What becomes of a food.</summary>
public enum FoodRole
{
    /// <summary>Goes from its source into a cooker.</summary>
    Raw,

    /// <summary>Comes out of a cooker and goes onto a plate.</summary>
    Cooked,

    Burnt,

    /// <summary>Goes from its source onto a plate.</summary>
    Part,

    /// <summary>Is served straight from its machine.</summary>
    Drink,

    /// <summary>Waits in a slot and is served from there.</summary>
    Portion,

    /// <summary>Waits in a slot and goes onto a plate.</summary>
    Helping,
}
