using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Sounds;
using Quillo.Game.Utilities;

namespace Quillo.Game.Lobby.Finished;

/// <summary>
/// Reminds the player of how a room began, and lets everything that they chose land once more, piece by piece. A tap
/// brings the end at once.
/// </summary>
/// <param name="view">The part of the home's window with the words and the confetti.</param>
/// <param name="onLanded">Hears where on the screen a piece lands.</param>
internal sealed class RoomShow(SceneObject view, Action<Vector2> onLanded) : UISceneObjectWrapper(view)
{
    private const float CameraSeconds = 0.5f;
    private const float BackSeconds = 0.07f;
    private const float PastSeconds = 1;
    private const float PieceSeconds = 0.34f;
    private const float PrideSeconds = 1.8f;

    private bool _isSkipped;

    public void Skip() => _isSkipped = true;

    public IEnumerator<Wait?> Play(Room room)
    {
        _isSkipped = false;
        ThrowConfetti(false);
        RoomNode[] places = [.. room.AllNodesDic.Values.Where(static place => place.CurrentItem is { IsOld: false })];
        var styles = Array.ConvertAll(places, static place => place.CurrentItem!.ItemIndex);

        yield return Pause(CameraSeconds);
        Say("&key.UI_room_past");
        for (var i = places.Length - 1; i >= 0 && !_isSkipped; i--)
        {
            room.ShowPast(places[i]);
            yield return Pause(BackSeconds);
        }

        yield return Pause(PastSeconds);
        for (var i = 0; i < places.Length; i++)
        {
            room.ShowPresent(places[i], styles[i]);
            if (_isSkipped)
                continue;
            onLanded(places[i].ScreenPos);
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.Room_item_confirm);
            yield return Pause(PieceSeconds);
        }

        Say("&key.UI_room_present");
        ThrowConfetti(true);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_sparkles);
        _isSkipped = false;
        yield return Pause(PrideSeconds);
        SceneObject!.SetActive(false);
    }

    /// <summary>Each sentence drops in anew.</summary>
    private void Say(string text)
    {
        SceneObject!.SetActive(false);
        SceneObject.GetInTree<Label>()!.Text = text;
        SceneObject.SetActive(true);
    }

    private void ThrowConfetti(bool isThrown)
    {
        GetItem("Left")!.SetActive(isThrown);
        GetItem("Right")!.SetActive(isThrown);
    }

    private Wait Pause(float seconds)
    {
        var time = Stage.Current.Time;
        var end = time.Now + seconds;
        return Wait.Until(() => _isSkipped || time.Now >= end);
    }
}
