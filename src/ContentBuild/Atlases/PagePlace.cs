namespace Quillo.ContentBuild.Atlases;

/// <summary>Where a sprite lies: its left top pixel on a page.</summary>
public readonly record struct PagePlace(int Page, int X, int Y);
