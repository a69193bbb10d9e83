using Quillo.Game.Sdk.Plugins.Roles;

namespace Quillo.Game.Sdk.Plugins.Login;

/// <summary>The second provider of accounts, which not every platform has. It reports to a dispatcher of its own.</summary>
public interface IAppleLogin : IUserLogin;
