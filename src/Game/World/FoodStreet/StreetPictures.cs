using Quillo.Engine.Drawing;
using Quillo.Game.Data.Rows.FoodStreet;

namespace Quillo.Game.World.FoodStreet;

/// <summary>Lets windows of the Food Street show the restaurant that they are about.</summary>
internal static class StreetPictures
{
    private const string Atlas = "StreetAtlas/";
    private const string Closed = "-closed";

    /// <summary>The restaurant itself: a truck, a boat, a train.</summary>
    public static void ShowFront(Image image, TableFs_Info? info, bool isClosed = false)
    {
        if (info is not null)
            Show(image, info.Icon_Name + (isClosed ? Closed : ""));
    }

    /// <summary>What it is known for.</summary>
    public static void ShowDish(Image image, TableFs_Info? info)
    {
        if (info is not null)
            Show(image, info.DoubleIcon_Name);
    }

    /// <summary>Its money, doubled by a film.</summary>
    public static void ShowDouble(Image image, TableFs_Info? info)
    {
        if (info is not null)
            Show(image, info.DoubleRV_Name);
    }

    private static void Show(Image image, string picture) => image.Sprite = image.Stage.Assets.Sprite(Atlas + picture, nameof(StreetPictures));
}
