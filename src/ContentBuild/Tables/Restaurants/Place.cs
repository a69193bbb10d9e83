namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>One spot of a device, with its own node and tap zone: "Pan2".</summary>
public sealed record Place(string Node, int Area);
