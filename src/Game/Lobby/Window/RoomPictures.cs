using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Game.Data.Rows.Home;

namespace Quillo.Game.Lobby.Window;

/// <summary>The drawings of a room, for windows that show single pieces.</summary>
public static class RoomPictures
{
    private const string StyleEnding = "_2d_256";

    /// <summary>What fills half a room would be dots on a card, and shows a part of itself there.</summary>
    private const string CardEnding = "-card";

    /// <summary>Shows a drawing as large as a card or a plate can hold it.</summary>
    public static void Fit(Image picture, Sprite drawing, Vector2 largest)
    {
        var body = drawing.BodySize;
        picture.Sprite = drawing;
        picture.Transform.Size = body * Math.Min(largest.X / body.X, largest.Y / body.Y);
    }

    public static Sprite OfStyle(TableRoom_Node node, int style)
    {
        var name = (node.Nod_Item_Res2D.ElementAtOrDefault(style) ?? "").Replace(StyleEnding, "").Replace('_', '-');
        var path = $"RoomRes/Prefabs/Room/Room{node.Nod_Room_ID}/Pictures/{name}";
        var assets = Stage.Current.Assets;
        return assets.FindSprite(path + CardEnding) ?? assets.Sprite(path, nameof(RoomPictures));
    }
}
