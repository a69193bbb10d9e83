namespace Quillo.Game.Sdk.Plugins;

/// <summary>The second provider of accounts, which not every platform has. It reports to a dispatcher of its own.</summary>
public interface IAppleLogin : IUserLogin;
