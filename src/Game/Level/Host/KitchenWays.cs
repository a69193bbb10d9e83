using Quillo.Engine;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Windows;
using Quillo.Game.Offers.Energy;
using Quillo.Game.States;
using Quillo.Game.States.Curtains;
using Quillo.Game.States.Scenes;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Downloads;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Host;

/// <summary>The ways into levels.</summary>
public static class KitchenWays
{
    extension(CookingDataUtils)
    {
        /// <summary>
        /// Whether a level takes energy. The first one never does until it is won: newcomers who try it often, or close the game in
        /// it, would stand before a locked door without having seen the house.
        /// </summary>
        public static bool CostsEnergy(int levelId) => levelId != LevelIds.First || CommonUtils.IsPassedLevel(levelId);

        /// <summary>Whether a level has to wait for energy.</summary>
        public static bool LacksEnergyFor(int levelId) => EnergyUtils.IsEnergyEmpty && CookingDataUtils.CostsEnergy(levelId);

        /// <summary>
        /// Whether a level's files have to come first. Then the player is asked, before anything is spent on the level: who
        /// declines is where they were.
        /// </summary>
        /// <param name="levelId">The level.</param>
        /// <param name="play">Runs once they are here.</param>
        public static bool LacksFilesFor(int levelId, Action play)
        {
            var mapId = CommonUtils.GetMapIdByLevelId(levelId);
            if (RestaurantModel.IsResDownloaded(mapId))
                return false;
            QuilloRestaurantDownloadController.ShowLackRes(mapId, play);
            return true;
        }

        /// <summary>The player has pressed "play". Without energy, that offers some and begins no level.</summary>
        public static void PlayLevel(int levelId)
        {
            if (CookingDataUtils.LacksEnergyFor(levelId))
            {
                BuyEnergyController.Open();
                return;
            }

            Manager<GameBIManager>.Instance.EnterLevel(levelId, isRetry: false);
            CookingDataUtils.SwitchToCooking(new EnterGameParm
            {
                LevelID = levelId,
                BoostIds = [.. ActivityUtils.GetActivedBuffs()],
            });
        }

        /// <summary>Enters a level, also from another one.</summary>
        public static void SwitchToCooking(EnterGameParm parm)
        {
            if (CookingDataUtils.LacksFilesFor(parm.LevelID, () => CookingDataUtils.SwitchToCooking(parm)))
                return;

            IHomeWindow.Opened?.ShowRoomInfo(false);

            // The pictures are unpacked while the curtain closes.
            var mapId = CommonUtils.GetMapIdByLevelId(parm.LevelID);
            Stage.Current.Assets.Expect(SceneAtlases.OfLevel(mapId));

            var game = Main.Game;
            if (!game.IsInTinyGame())
            {
                game.ChangeState(StateTinyGame.Instance(), Enter);
                return;
            }

            CurtainController.Show<UITransitionToCarController>(() =>
            {
                game.GetTinyGame().Exit();
                Enter();
                CurtainController.Hide<UITransitionToCarController>();
            });

            // Until the curtain has closed, the player still sees the window from which the level was started.
            void Enter()
            {
                Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
                PreloadResources(mapId);
                game.GetTinyGame().Enter(parm);
            }
        }
    }

    /// <summary>Makes what the levels of a restaurant show again and again, and reads what the player sees at their end.</summary>
    private static void PreloadResources(int mapId)
    {
        _ = Stage.Current.Templates.Find(PathManager.CookingTemplatePrefix + LevelCompletedUIController.Path);
        Manager<GameItemPool>.Instance.TryInit();
        Manager<GameItemPool>.Instance.PrewarmAnimatorGame(mapId);
    }
}
