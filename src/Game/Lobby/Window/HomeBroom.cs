using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Home.Rooms;

namespace Quillo.Game.Lobby.Window;

/// <summary>The broom that wipes a room clean in three strokes.</summary>
internal sealed class HomeBroom(SceneObject broom)
{
    private const float StrokeSeconds = 0.4f;

    public IEnumerator<Wait?> Sweep(Room room)
    {
        broom.SetActive(true);
        for (var stroke = 0; stroke < RoomDirt.Strokes; stroke++)
        {
            var lane = stroke;
            yield return Stage.Current.Tweens.Number(0, 1, StrokeSeconds, part => Wipe(room, lane, part), Ease.InOutQuad, broom).Done;
        }

        broom.SetActive(false);
        yield return Wait.Until(() => room.IsDirtGone);
    }

    /// <summary>To the right, back to the left, and to the right again, each time lower.</summary>
    private void Wipe(Room room, int stroke, float part)
    {
        room.WipeDirt(stroke, part);
        var across = (stroke % 2 == 0 ? part : 1 - part) - 0.5f;
        var down = 0.5f - ((stroke + 0.5f) / RoomDirt.Strokes);
        var place = room.View.ToScreen(new Vector2(across * RoomCamera.DesignWidth, down * RoomCamera.DesignHeight));
        broom.Transform.Position = Stage.Current.UiCamera.ToWorld(place);
    }
}
