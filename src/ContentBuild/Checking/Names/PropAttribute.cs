using Quillo.Game.Data;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>A node of the desk with the kind of prop that it is.</summary>
internal sealed class PropAttribute() : NodeAttribute(RestaurantTables.Desk);
