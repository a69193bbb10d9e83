using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.UI;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;

namespace Quillo.Game.DevTools.Restless;

/// <summary>Watches whether somebody pays who has only tapped on where something else had been.</summary>
internal sealed class PaymentWatch(Stage stage)
{
    /// <summary>Whoever pauses no longer only goes on tapping.</summary>
    private const double SecondsToSee = 1;

    /// <summary>A window that leaves first, or one with cards, pays so much later than it was tapped.</summary>
    private const double SecondsToPay = 0.5;

    /// <summary>In parts of the screen's height. Further away, something else may have stood there all the time.</summary>
    private const float SamePlace = 1 / 50f;

    private static readonly ResourceId[] Money = [ResourceId.Coin, ResourceId.Diamond];

    private readonly List<(double Time, Vector2 Place, PressControl? On)> _taps = [];
    private readonly int[] _held = Money.Select(Count).ToArray();
    private ulong _player = Player;

    public void Tap(Vector2 place)
    {
        _taps.RemoveAll(tap => stage.Time.RealNow - tap.Time > SecondsToSee + SecondsToPay);
        _taps.Add((stage.Time.RealNow, place, (stage.Pointer.Pressed ?? stage.Drawing.Hit(place)?.Object)?.GetAbove<PressControl>()));
    }

    /// <summary>What is wrong, if anything.</summary>
    public string? Look()
    {
        var fault = default(string);

        // Whoever signs in has other pockets.
        var isSame = _player == Player;
        _player = Player;
        for (var i = 0; i < Money.Length; i++)
        {
            var count = Count(Money[i]);
            if (isSame && count < _held[i] && FindAccident() is { } button)
                fault = $"A quick tap on '{button.Object.Parent?.Name}/{button.Name}', where something else had been, cost {_held[i] - count} of {Money[i]}.";
            _held[i] = count;
        }

        return fault;
    }

    private static ulong Player => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().PlayerId;

    private static int Count(ResourceId money) => GlobalSystem<UserData>.Instance.GetRes((int)money);

    /// <summary>What pays as the finger leaves it is what was tapped last. Later, any tap shortly before may be the one.</summary>
    private PressControl? FindAccident()
    {
        var place = _taps.FindLastIndex(IsAccident);
        return place < 0 || (stage.Pointer.WasReleased && place < _taps.Count - 1) ? null : _taps[place].On;
    }

    private bool IsAccident((double Time, Vector2 Place, PressControl? On) tap) =>
        tap.On is not null && stage.Time.RealNow - tap.Time < SecondsToPay && _taps.Exists(other => IsAimedElsewhere(other, tap));

    /// <summary>Whether the finger was there for something else just before.</summary>
    private bool IsAimedElsewhere((double Time, Vector2 Place, PressControl? On) before, (double Time, Vector2 Place, PressControl? On) paid) =>
        before.On != paid.On
        && before.Time < paid.Time
        && paid.Time - before.Time < SecondsToSee
        && Vector2.Distance(before.Place, paid.Place) < SamePlace * stage.Screen.Size.Y;
}
