using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Places;

/// <summary>The street with all restaurants of all towns.</summary>
public sealed class QuilloRestaurantListController : UIWindowController
{
    private const string Path = "Common/QuilloRestaurantList";
    private const string CellTemplate = "UI/Cooking/Common/QuilloRestaurantCell";
    private const string Panel = "Panel";
    private const string List = Panel + "/Scroll View";
    private const float GlideSeconds = 0.4f;
    private const int CardsOfTurn = 2;

    /// <summary>A list that is so few cards away from one stands at it.</summary>
    private const float Blur = 0.05f;

    private readonly List<QuilloRestaurantCellController> _cells = [];
    private int _lookedAt;

    /// <summary>The list while it is open.</summary>
    public static QuilloRestaurantListController? Opened =>
        Manager<UIManager>.Instance.GetOpenedWindowByPath<QuilloRestaurantListController>(Path) is { IsOpen: true, IsLeaving: false } list ? list : null;

    public static void Open() => Open(lookedAt: 0);

    /// <param name="lookedAt">The restaurant from which the player comes back; 0 for none.</param>
    public static void Open(int lookedAt) =>
        Manager<UIManager>.Instance.OpenCookingWindow<QuilloRestaurantListController>(Path, UIWindowType.Normal, list => list._lookedAt = lookedAt);

    /// <summary>Every card looks again what has become of its restaurant.</summary>
    public void RefreshCells() => _cells.ForEach(static cell => cell.RefreshCell());

    /// <summary>Closes the list, and goes on when it is gone.</summary>
    public void ClickClose(Action? closed = null) => Leave(GetItem(Panel), closed: closed);

    public override bool OnBack()
    {
        ClickClose();
        return true;
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent(Panel + "/Close", _ => ClickClose());
        BindEvent(Panel + "/Previous", _ => Turn(-1));
        BindEvent(Panel + "/Next", _ => Turn(1));
        GetItem<ScrollView>(List)!.Scrolled += ShowArrows;
    }

    protected override void OnOpenWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        var content = GetItem(List + "/Viewport/Content")!;
        foreach (var row in GlobalSystem<DataVisiter>.Instance.GetCookingRoomConfigs())
        {
            if (!GlobalSystem<LevelManager>.Instance.IsFsCookingMap(row.id))
                _cells.Add(MakeCell(content, row));
        }

        MakeCell(content, row: null);

        // The way there is measured while the panel still has its size.
        GoToPlayer();
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        IHomeWindow.Opened?.ShowRoomInfo(true);
        _cells.ForEach(static cell => cell.AbortDownload());
        Manager<DownloadManager>.Instance.AbortAllDownloadTask();
    }

    private QuilloRestaurantCellController MakeCell(SceneObject content, TableCooking_Room? row)
    {
        var cell = Stage.Templates.Make(CellTemplate, content)!.Add<QuilloRestaurantCellController>();
        cell.Init(row);
        cell.ShowDusk(isFirst: _cells.Count == 0 || _cells[^1].IsReached);
        return cell;
    }

    /// <summary>To where they were, or else to the newest restaurant.</summary>
    private void GoToPlayer()
    {
        Stage.Layout.Run();
        if ((_cells.Find(cell => cell.RestaurantId == _lookedAt) ?? _cells.FindLast(static cell => cell.IsReached)) is { } place)
            GetItem<ScrollView>(List)!.ScrollTo(place.Object, GlideSeconds);
        ShowArrows();
    }

    /// <summary>Goes on by half of what is seen, and stops where a card begins.</summary>
    private void Turn(int by)
    {
        var list = GetItem<ScrollView>(List)!;
        var width = _cells[0].Transform.Size.X;
        var first = list.Position.X / width;
        var card = by > 0 ? MathF.Floor(first + Blur) + CardsOfTurn : MathF.Ceiling(first - Blur) - CardsOfTurn;
        list.ScrollTo(new Vector2(card * width, 0), GlideSeconds);
    }

    private void ShowArrows()
    {
        var list = GetItem<ScrollView>(List)!;
        GetItem(Panel + "/Previous")!.SetActive(list.Position.X > 1);
        GetItem(Panel + "/Next")!.SetActive(list.Position.X < list.Range.X - 1);
    }
}
