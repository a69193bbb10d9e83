using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.UI.Common;
using Quillo.Protocol;

namespace Quillo.Game.Social.Friends;

/// <summary>A friend's window in the house, with what the player can do for them or want from them.</summary>
public abstract class InviteItem : Behaviour
{
    private const float GuestScale = 0.66f;
    private const int Mood = 1;

    private Figure? _guest;

    /// <summary>Whose window it is; said before the first frame.</summary>
    public string FacebookId { get; set; } = "";

    protected static FBModel Friends => Manager<FBModel>.Instance;

    /// <summary>The server knows of it now.</summary>
    public void Finish()
    {
        Object.Find("Button")!.SetActive(false);
        Object.Get<Animator>()!.Play("done");
        _guest?.Play(Mood, "happy", loops: false);
    }

    protected abstract void Act();

    protected override void OnCreated() => Object.Listen("Button", Act);

    protected override void OnFirstFrame()
    {
        if (!Friends.FBFriends.TryGetValue(FacebookId, out var friend))
            return;
        var neighbour = Neighbour.Find(FacebookId);
        Object.Find("Desc")!.Get<Label>()!.Text = neighbour?.NameKey() ?? friend.Info.Name;
        var room = Object.Find("Room/Image")!;
        if (neighbour is not null && Stage.Templates.Make("Character/" + neighbour.Key, room) is { } guest)
        {
            guest.Transform.Scale = new Vector2(GuestScale);
            _guest = guest.Get<Figure>();
            _guest?.Play(0, "stand", loops: true, from: Stage.Random.NextSingle() * 10);
        }
        else if (Friends.AddHead(room, friend.Info.AvatarUrl) is { } head)
        {
            head.Transform.AnchoredPosition = new Vector2(0, 62);
        }
    }
}
