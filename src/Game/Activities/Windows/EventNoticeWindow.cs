using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Activities.Windows;

/// <summary>Tells that an event has come. Its template holds an EventNotice.</summary>
public abstract class EventNoticeWindow : EventWindow
{
    private const float SizeOfClosed = 86;

    /// <summary>The best that can be won, up to three things.</summary>
    protected abstract IEnumerable<(int Id, int Count)> Prizes { get; }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => Close(GoOn));
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        RewardCells.ShowAll(GetItem(Root + "Board/Prizes")!, Prizes);
        ShowTime(Root + "Board/Timer");
    }

    /// <summary>A gift that stays closed fills its cell: there is nothing to count.</summary>
    protected void ShowClosed(int place, string picture)
    {
        var cell = GetItem(Root + "Board/Prizes")!.Children[place];
        cell.SetActive(true);
        var icon = cell.Find("Icon")!;
        icon.Get<Image>()!.Sprite = Stage.Assets.Sprite(picture, Name);
        icon.Transform.AnchoredPosition = Vector2.Zero;
        icon.Transform.Size = new Vector2(SizeOfClosed);
    }

    /// <summary>The player wants to know more, or to play at once.</summary>
    protected abstract void GoOn();
}
