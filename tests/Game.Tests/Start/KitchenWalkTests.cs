/*
 * Runs walks of KitchenWalk, some written out and some invented, and reports the first fault with
 * the story that led to it. FindFaultAsync runs one list of steps; when an invented one fails,
 * ReduceAsync shortens it by running it again and again.
 */
using Xunit.Sdk;

namespace Quillo.Game.Tests.Start;

/// <summary>What the README of src/Game/Net promises holds whatever people, games and the server do.</summary>
public sealed class KitchenWalkTests
{
    /// <summary>By these, somebody has lost levels or gems once.</summary>
    [Theory]
    [InlineData("1 in ada; 1 win; offline; 1 win; 1 close; well; 2 in ada; 2 win; 2 close; 1 play quit; 2 win; 2 close; 1 out; 1 in bruno")]
    [InlineData("1 in ada; 1 out; 1 win; spoilt; 1 in chidi; well; 1 win")]
    [InlineData("1 in ada; 3 in ada; 1 win; refuse CGetProfile; 3 win; 3 in bruno here")]
    [InlineData("1 in ada; 2 pay; 2 in ada here")]
    [InlineData("1 in chidi; 2 in chidi; offline; 1 in ada; refuse CUpdateProfile; 1 win; 2 win")]
    [InlineData("1 win; refuse CUpdateProfile; 1 in ada; 2 win; 2 in ada quit; 2 win server")]
    public async Task A_kitchen_that_was_lost_once_stays(string steps) => Assert.Null(await FindFaultAsync([.. steps.Split("; ")]));

    [Fact]
    public async Task Nobody_loses_a_kitchen_or_gets_that_of_somebody_else()
    {
        // The seed fixes the steps, so a failing walk can be invented again.
        for (var seed = 0; seed < Kills.Count(6); seed++)
        {
            var steps = KitchenWalk.Invent(new Random(seed));
            if (await FindFaultAsync(steps) is not null)
                Assert.Fail(await ReduceAsync(steps));
        }
    }

    /// <summary>Leaves out what the fault does not need.</summary>
    private static async Task<string> ReduceAsync(List<string> steps)
    {
        // Going backwards keeps the earlier positions valid after a removal. If only B of A, B, C
        // matters, C goes, B stays and A goes.
        for (var at = steps.Count - 1; at >= 0; at--)
        {
            List<string> fewer = [.. steps[..at], .. steps[(at + 1)..]];
            if (await FindFaultAsync(fewer) is not null)
                steps = fewer;
        }

        // The last run fetches the story of the shortened walk. A fault that depends on timing may
        // not show again, and then the steps are told instead.
        return await FindFaultAsync(steps) ?? $"It does not always fail: {string.Join("; ", steps)}";
    }

    /// <summary>
    /// Null means no fault. Each run has a walk of its own, so nothing carries over; exceptions
    /// other than failed assertions pass through.
    /// </summary>
    private static async Task<string?> FindFaultAsync(List<string> steps)
    {
        await using var walk = new KitchenWalk();
        try
        {
            await walk.TakeAsync(steps);
            return null;
        }
        catch (XunitException fault)
        {
            return $"{fault.Message}:\n{string.Join('\n', walk.Story)}";
        }
    }
}
