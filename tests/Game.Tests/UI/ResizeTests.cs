/*
 * Resizes the window at home, in the display-all view, on the street and in a level, and checks
 * that marks, street and guests follow the new shape. It is one long scenario: each block starts
 * from the screen that the one before it left, so the order of the blocks matters. Positions are
 * compared in screen coordinates, after a wait for the layout where one is needed.
 */
using System.Numerics;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Game.Home;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Level;
using Quillo.Game.Level.Guests;
using Quillo.Game.Systems;

namespace Quillo.Game.Tests.UI;

/// <summary>Players pull at the edge of the window, wherever they are in the game.</summary>
public sealed class ResizeTests : HomeTest
{
    /// <summary>
    /// These ids name places in room 10001. They serve both in the name of a furniture button and
    /// in the room's own lookup of the place.
    /// </summary>
    private const int Lamp = 10101;
    private const int Carpet = 10104;
    private const string Street = "GameLevelSelectionMain/Street";

    /// <summary>
    /// Read from the stage at each use, because the size changes during the test.
    /// </summary>
    private Vector2 Window => Stage.Screen.Size;

    private static Room Room => GlobalSystem<RoomManager>.Instance.GetCurrentRoom()!;

    [Fact]
    public void Everything_stands_where_it_belongs_in_a_window_of_another_shape()
    {
        Play("""
            reach 1061
            room 10001 1 2
            wait 70
            resize 1900 750
            wait 70
            """);
        AssertNear(Carpet, Find($"FurniturePointButton(Clone)_{Carpet}"));

        Play("""
            tap TopUI/IntegrationButton
            until IntegrationUI/List/BtnDisplayAll
            wait 20
            tap IntegrationUI/List/BtnDisplayAll
            wait 70
            resize 1000 750
            wait 70
            """);
        AssertNear(Lamp, Find("DisplayAll/NodesRoot").Children[0]);
        AssertNear(Carpet, Find($"FurniturePointButton(Clone)_{Carpet}"));

        Play($"""
            tap DisplayAll/BtnDisplayAllReturn
            room 10002 1 1
            wait 70
            tap UIDecorationMain/MsgUI/BtnRoomList
            until {Street} 600
            wait 60
            resize 1700 750
            wait 5
            """);
        var street = Find(Street).Transform;
        // The far corner of the street, taken through world to screen, must meet the right edge of
        // the window to within 1.
        Assert.Equal(Window.X, Stage.UiCamera.ToScreen(street.ToWorld(street.Corner + street.Size)).X, 1f);

        Play("""
            level 1061
            until GameUI/TopGameUI 3000
            wait 120
            resize 2100 750
            """);
        AssertGuestsComeFromOutside();
    }

    private SceneObject Find(string path) => new ObjectFinder(Stage).FindShown(path) ?? throw new InvalidOperationException($"'{path}' is not shown.");

    /// <summary>
    /// Compares where a mark is drawn with where the room puts the place; up to 20 apart on the
    /// screen is accepted.
    /// </summary>
    private void AssertNear(int place, SceneObject mark) =>
        Assert.InRange(Vector2.Distance(Stage.UiCamera.ToScreen(mark.Transform.Position), Room.GetRoomNodeScreenPos(place)), 0, 20);

    private void AssertGuestsComeFromOutside()
    {
        var guests = Manager<MyTinyGame>.Instance.LvCollection!.CustomerMgr;
        // Guests that already have a figure are set aside: they entered before this point and may
        // be anywhere in the window.
        var here = guests.Customers.Where(static guest => guest.Avatar is not null).ToHashSet();
        Customer? next = null;
        // Stops in the first frame in which a new guest is walking in, as a later look would find
        // them further inside.
        Assert.True(Host.RunUntil(() => (next = guests.Customers.FirstOrDefault(guest => guest.State == CustomerStateEnum.E_WalkIning && !here.Contains(guest))) is not null, 3000));
        // The place as a share of the width: 0 is the left edge and 1 the right. In a window 2100
        // wide the guest must appear left of 42 or right of 2058.
        var way = Stage.UiCamera.ToScreen(next!.Avatar!.Figure.Transform.Middle).X / Window.X;
        Assert.True(way is < 0.02f or > 0.98f, $"A guest appears at {way:0%} of the window.");
    }
}
