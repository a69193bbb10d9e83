/*
 * Runs the simulation on FDGVector3 points, with FDGVector3.Random() for nodes that lack a usable
 * start place.
 */
using Quillo.Game.Lobby.Bubbles.Graphs;

namespace Quillo.Game.Lobby.Bubbles.Forces;

public sealed class ForceDirected3D(IGraph iGraph, float iStiffness, float iRepulsion, float iDamping)
    : ForceDirected<FDGVector3>(iGraph, iStiffness, iRepulsion, iDamping)
{
    protected override FDGVector3 RandomPlace() => FDGVector3.Random();
}
