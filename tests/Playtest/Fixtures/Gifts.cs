namespace Halvex.Tests;

/// <summary>What a test hands to the player, who would otherwise have to earn it.</summary>
public static class Gifts
{
    extension(Playtest game)
    {
        /// <summary>Grants items, written "20090x16 20001x500". Nothing is used on arrival.</summary>
        public void Give(string items) => game.Manager.Items.AddItem(Setups.Items(items));

        /// <summary>Grants rewards of any kind, written alike.</summary>
        public void Receive(string rewards) => game.Manager.Menu.AddAitem(Setups.Items(rewards));

        public int Held(int item) => game.Manager.Holdings.BalanceOf(item);

        public bool Affords(Price price) => game.Manager.Holdings.Affords(price);

        /// <summary>Brings the leader to the end of that level.</summary>
        public void ReachLevel(int level)
        {
            game.Manager.Role.AddExp(game.Manager.Menu.RowOfLevel(level).leadtotal - game.Manager.Role.exp);
            game.Manager.Menu.mainUIPlayerInfo.UpdateUI();
        }
    }
}
