using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Game.Activities.Windows;

/// <summary>Tells that an event has come. Its template holds an EventNotice.</summary>
public abstract class EventNoticeWindow : EventWindow
{
    private const float SizeAlone = 86;

    /// <summary>The best that can be won, up to three things.</summary>
    protected abstract IEnumerable<(int Id, int Count)> Prizes { get; }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => Close(GoOn));
    }

    protected override void OnOpenWindow()
    {
        var cells = GetItem(Root + "Board/Prizes")!;
        RewardCells.ShowAll(cells, Prizes);
        foreach (var cell in cells.Children.Where(static cell => cell.Find("Text")!.Get<Label>()!.Text.Length == 0))
            Fill(cell);
        ShowTime(Root + "Board/Timer");
    }

    /// <summary>Shows a gift of which nobody knows what is in it.</summary>
    protected void ShowClosed(int place, string picture)
    {
        var cell = GetItem(Root + "Board/Prizes")!.Children[place];
        cell.SetActive(true);
        cell.Find("Icon")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(picture, Name);
    }

    /// <summary>The player wants to know more, or to play at once.</summary>
    protected abstract void GoOn();

    /// <summary>Without a number below it, a picture fills its cell.</summary>
    private static void Fill(SceneObject cell)
    {
        var icon = cell.Find("Icon")!.Transform;
        icon.AnchoredPosition = Vector2.Zero;
        icon.Size = new Vector2(SizeAlone);
    }
}
