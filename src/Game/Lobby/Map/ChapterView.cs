/*
 * Builds a house's board with a view for each of its rooms, and sums up how far they are
 * furnished. A tap on the house or its lock goes through Enter, which leaves the real work to the
 * map or to a room's OnClick.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;

namespace Quillo.Game.Lobby.Map;

/// <summary>A house of the street, with the board that shows its rooms.</summary>
public sealed class ChapterView : UISceneObjectWrapper
{
    public ChapterView(SceneObject house, TableChapter chapter, GameLevelSelectionMainController map)
        : base(house)
    {
        (House, TableChapter) = (house, chapter);
        var row = GetItem("Card/Rooms")!;
        // The row's first child is the pattern for the cells. The list is filled at once, which
        // Refresh needs, since it reads the rooms from it.
        RoomViews = [.. GlobalSystem<LevelManager>.Instance.GetAllRoomLevels(chapter.id).Select(level =>
        {
            var cell = row.Children[0].Clone(row);
            cell.SetActive(true);
            return new ChapterRoomView(cell, level, map);
        })];
        house.Listen("House", () => Enter(map));
        house.Listen("Lock", () => Enter(map));
        Refresh();
    }

    public SceneObject House { get; }

    public TableChapter TableChapter { get; }

    public IReadOnlyList<ChapterRoomView> RoomViews { get; }

    /// <summary>The player has something to do there.</summary>
    public bool HasPin => GetItem("Pin")!.ActiveSelf;

    private bool IsOpen => RoomViews.Any(static room => room.RoomLevel.IsOpen);

    /// <summary>Goes into the chosen room; in another house, the first tap chooses one. A closed house says what it waits for.</summary>
    private void Enter(GameLevelSelectionMainController map)
    {
        if (RoomViews.Contains(map.CurrentRoomView))
            map.EnterCurrentRoom();
        else if (RoomViews.LastOrDefault(static room => room.RoomLevel.IsOpen) is { } open)
            open.OnClick(autoClick: false);
        else
            ChapterRoomView.TellWhatLockedRoomsWaitFor();
    }

    /// <summary>
    /// Called by the constructor alone, so the board keeps the counts from when it was built.
    /// </summary>
    private void Refresh()
    {
        var levels = RoomViews.Select(static room => room.RoomLevel).ToArray();
        var done = levels.Sum(static level => level.GetAllFinishedNodeItems().Count);
        var all = levels.Sum(static level => level.GetAllNodeItems().Count);
        // With 12 of 15 targets done the bar stands at 0.8. The cast avoids whole-number division,
        // and a house without targets gives 0.
        GetItem<ProgressBar>("Card/Bar")!.Value = all == 0 ? 0 : (float)done / all;
        GetItem<Label>("Card/Targets")!.Text = $"{done}/{all}";
        GetItem("Card")!.SetActive(IsOpen);
        GetItem("Lock")!.SetActive(!IsOpen);
        GetItem("Flag")!.SetActive(levels.All(static level => level.IsFinished));
        // HasPin reads this object back, so the pin's visibility is also the answer the map gets.
        GetItem("Pin")!.SetActive(IsOpen && !levels.All(static level => level.IsFinished));
    }
}
