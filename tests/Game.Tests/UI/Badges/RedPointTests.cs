/*
 * Checks how numbers set under dotted keys add up towards the parent keys and how badges in the
 * scene show them. A test sets values at the center, lets frames run, and then reads the label and
 * whether its object is active. The frames are needed because the badge is looked at only through
 * the scene. Rules of a single node are tested on RedPointConfig directly, without a scene.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Tests;
using Quillo.Engine.Text;
using Quillo.Game.UI.Badges;

namespace Quillo.Game.Tests.UI.Badges;

public sealed class RedPointTests : StageTest
{
    private static RedPointCenter Center => Manager<RedPointCenter>.Instance;

    [Fact]
    public void What_waits_below_a_button_shows_on_it()
    {
        var mailbox = AddBadge("menu.mailbox");
        var store = AddBadge("store");
        // AddBadge has switched the object on; with nothing waiting, the badge has hidden itself
        // after one frame.
        Host.Step();
        Assert.False(mailbox.Object.ActiveSelf);

        Center.Set("menu.mailbox.system", 2);
        Center.Set("menu.mailbox.friend", 1);
        Center.Set("menu.dailybonus", 1);
        Host.Run(2);
        // The mailbox shows 2 + 1 = 3, and the store, on another branch, stays hidden. One level
        // higher the daily bonus joins, so "menu" has 4.
        Assert.Equal((true, "3", false), (mailbox.Object.ActiveSelf, mailbox.Text, store.Object.ActiveSelf));
        Assert.Equal((3, 4), (Center.Get("menu.mailbox"), Center.Get("menu")));

        Center.Set("menu.mailbox.system", 0);
        Host.Run(2);
        Assert.Equal((true, "1"), (mailbox.Object.ActiveSelf, mailbox.Text));
        Center.Set("menu.mailbox.friend", 0);
        Host.Run(2);
        Assert.False(mailbox.Object.ActiveSelf);
    }

    [Fact]
    public void A_badge_may_show_only_that_something_waits()
    {
        // With IsSumValue off, the children 2 and 0 give 1 and not 2: the result says only whether
        // something waits.
        var parent = new RedPointConfig("events", 0, parent: null) { IsSumValue = false };
        parent.Children.AddRange([new RedPointConfig("events.a", 1, parent) { Value = 2 }, new RedPointConfig("events.b", 2, parent)]);
        Assert.Equal(1, parent.ValueOfChildren);
        parent.Children[0].Value = 0;
        Assert.Equal(0, parent.ValueOfChildren);
    }

    [Fact]
    public void A_badge_that_comes_later_shows_its_number_too()
    {
        // The number is set before any badge exists for the key, so the badge has to fetch it when
        // it appears and can't rely on hearing of a change.
        Center.Set("store", 4);
        Host.Run(2);
        var store = AddBadge("store");
        Host.Step();
        Assert.Equal((true, "4"), (store.Object.ActiveSelf, store.Text));
    }

    [Theory]
    [InlineData("nothing", "There is no badge 'nothing'.")]
    [InlineData("menu", "The badge 'menu' counts those below it and can't be set.")]
    public void Only_badges_without_others_below_them_can_be_set(string key, string problem)
    {
        ExpectsProblems = true;
        // Both refusals leave the counts at 0 and write one message; nothing is thrown.
        Center.Set(key, 1);
        Assert.Equal(0, Center.Get("menu"));
        Assert.Equal(problem, Assert.Single(Log).Text);
    }

    private static Label AddBadge(string key)
    {
        // The object starts inactive and is switched on only when the key and the label are set,
        // so the controller is not active without them.
        var dot = new SceneObject("dot", active: false);
        var label = dot.Add<Label>();
        dot.Add<RedPointController>().SetData(key, label);
        dot.SetActive(true);
        return label;
    }
}
