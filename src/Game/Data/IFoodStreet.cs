using Quillo.Engine;
using Quillo.Game.Data.Rows.FoodStreet;

namespace Quillo.Game.Data;

/// <summary>The Food Street, as those know it who need not know what it is: in it, much is called differently.</summary>
public interface IFoodStreet
{
    static IFoodStreet? Current => Stage.Current.Services.Find<IFoodStreet>();

    /// <summary>Whether the player is there.</summary>
    bool IsInFSHome { get; set; }

    /// <summary>Whether a part of the street pays in full now.</summary>
    bool IsFSOpenNow { get; }

    /// <summary>The restaurant of the room in which the player is, or null.</summary>
    TableFs_Info? GetCurrentFSInfo();

    /// <summary>The resource that pays for things in the player's room.</summary>
    int GetCurrentFSCurrencyId();

    /// <summary>The name of the window that stands there in the place of another one.</summary>
    string GetFSWindowName(string name);

    /// <summary>The same for its template.</summary>
    string GetFSObjName(string name);

    /// <summary>Opens the next chapter when none is open and the player has come far enough.</summary>
    /// <returns>Whether one is open now.</returns>
    bool TryOpenFS();

    /// <summary>Lets the files of the open chapter come while the player is busy elsewhere.</summary>
    void FetchAhead();
}
