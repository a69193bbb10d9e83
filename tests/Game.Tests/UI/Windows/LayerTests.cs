/*
 * Checks the order of windows opened by name within and across layers, and how they are found
 * again. HomeTest supplies a running home, whose own windows are already in the tree and so appear
 * in the expected order. Children of the root are read from back to front.
 */
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI.Windows;

/// <summary>How windows that are opened by name stand in their layers.</summary>
public sealed class LayerTests : HomeTest
{
    [Fact]
    public void The_latest_window_of_a_layer_stands_in_front_of_it_and_of_all_lower_layers()
    {
        // UIMsgBox is opened twice: the second call moves it before UIMsgBoxWithTexture.
        // UIPublicTextFly stays before both, though opened earlier, because its layer is higher.
        Open("UIMsgBox", "UIPublicTextFly", "UIMsgBoxWithTexture", "UIMsgBox", "UIWaiting");
        Assert.Equal(
            ["UIDecorationMain", "UICurrencyGroup", "UIMsgBoxWithTexture", "UIMsgBox", "UIPublicTextFly", "UIWaiting"],
            Windows.Root.Root.Children.Select(child => child.Get<UIWindow>()?.WindowName).OfType<string>());
    }

    [Theory]
    [InlineData("UIWaiting")]
    [InlineData("UIPublicTextFly", UIWindowLayer.Waiting)]
    [InlineData("UIMsgBox", UIWindowLayer.Waiting, UIWindowLayer.Effect)]
    [InlineData("UICurrencyGroup", UIWindowLayer.Waiting, UIWindowLayer.Effect, UIWindowLayer.Tips)]
    public void The_top_window_is_the_front_one_of_the_highest_layer_that_counts(string expected, params UIWindowLayer[] banned)
    {
        Open("UIMsgBoxWithTexture", "UIMsgBox", "UIWaiting", "UIPublicTextFly");
        // The masks are added up, which joins them properly only while no layer is named twice in
        // a case.
        var mask = banned.Sum(UIManager.LayerMask);
        Assert.True(Windows.GetTopWindow(out var window, out var layer, mask));
        Assert.Equal((expected, window!.WindowLayer), (window.WindowName, layer));
    }

    [Fact]
    public void Windows_are_found_by_their_class_when_they_were_opened_by_name()
    {
        Open("UIWaiting");
        Assert.NotNull(Windows.GetOpenedWindow<UIWaitingController>());
        Windows.CloseWindow("UIWaiting", destroy: true);
        Assert.Null(Windows.GetOpenedWindow<UIWaitingController>());
    }

    [Fact]
    public void A_guide_that_comes_back_stands_before_what_has_opened_since()
    {
        Open("UIGuidePortrait", "UIMsgBox");
        // Opening the guide again must lift it over UIMsgBox, which was opened after it.
        var guide = Windows.OpenHomeWindow("UIGuidePortrait")!;
        Assert.False(Windows.IsVeiled(guide));
    }

    private static void Open(params string[] names)
    {
        foreach (var name in names)
            Windows.OpenHomeWindow(name);
    }
}
