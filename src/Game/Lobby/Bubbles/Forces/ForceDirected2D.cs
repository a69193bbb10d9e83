/*
 * Runs the simulation on FDGVector2 points, with FDGVector2.Random() for nodes that lack a usable
 * start place.
 */
using Quillo.Game.Lobby.Bubbles.Graphs;

namespace Quillo.Game.Lobby.Bubbles.Forces;

public sealed class ForceDirected2D(IGraph iGraph, float iStiffness, float iRepulsion, float iDamping)
    : ForceDirected<FDGVector2>(iGraph, iStiffness, iRepulsion, iDamping)
{
    protected override FDGVector2 RandomPlace() => FDGVector2.Random();
}
