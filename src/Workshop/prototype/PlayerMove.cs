namespace Halvex.Workshop;

/// <summary>A walker: a customer who comes, looks, may buy and leaves again, or a member of the party.</summary>
public class PlayerMove : Component
{
    public const int Merchandise = 1;

    const int MostLegs = 31, MostTableLegs = 101, MostTestLegs = 11, Tables = 5, Looks = 64;
    const float BuySeconds = 1;

    public enum MoveStatus { Stand, up, down, left, right }

    public enum PostionStatus { Start1, Start2, In, Out2, Look, Out1, Look2 }

    public enum StatusEffect { None, Poison, Slow, Mute }

    public MoveStatus movestatus;
    public PostionStatus playerstatus;

    /// <summary>The number of his look.</summary>
    public int playername = 10;

    public float moveSpeed, spritespeed = 0.2f;
    public Ease iamgeeasy = Ease.Linear;

    /// <summary>Where each leg ends, by <see cref="PostionStatus"/>.</summary>
    public Vector2[] PlayerMovePositions = [];

    /// <summary>Legs walked.</summary>
    public int type;

    readonly SpriteVaultable sso = new("ResourcesSpriteshop");
    int count = 1, move;
    float moveTime;
    Tween leg;

    Image mysprite => sceneObject.Get<Image>();

    protected override void OnCreate()
    {
        sso.Init();
        UpdatePlayerImage();
    }

    public void UpdatePlayerImage() => Repeat(spritespeed, Move);

    /// <summary>0 draws a look: 10 to 17, 20 to 27, and so on.</summary>
    public void ChangePlayer(int look) => playername = look == 0 && Chance.Rules.Range(0, Looks) is var a ? a % 8 + a / 8 * 10 + 10 : look;

    /// <summary>Gives him a picture to carry.</summary>
    public SceneObject CreatImage(Sprite sprite)
    {
        var image = new SceneObject(sprite.name, sceneObject).Add<Image>();
        image.sprite = sprite;
        image.SetNativeSize();
        return image.sceneObject;
    }

    /// <summary>The direction in which he walks there. Also reckons how long that takes.</summary>
    public MoveStatus GetState(Vector2 target)
    {
        var way = Vector2.Round(target - sceneObject.position + new Vector2(0.5f));
        var (state, distance) = way.X >= 4 ? (MoveStatus.right, way.X)
            : way.X <= -4 ? (MoveStatus.left, way.X)
            : (way.Y >= 1 ? MoveStatus.up : MoveStatus.down, way.Y);
        moveTime = Math.Abs(distance / moveSpeed);
        return state;
    }

    /// <summary>Chooses the next leg, and walks it.</summary>
    public void GotoStart()
    {
        if (playerstatus is PostionStatus.Start1 or PostionStatus.Start2)
            ChangePlayer(0);
        if (playerstatus == PostionStatus.Look && GoOn())
        {
            playerstatus = PostionStatus.Look2;
            PlayerMoveStep2(GameManager.instance.tableManager!.tables[Chance.Rules.Range(0, Tables)].position);
            return;
        }

        playerstatus = playerstatus switch
        {
            PostionStatus.Start1 => GoOn() ? PostionStatus.In : PostionStatus.Start2,
            PostionStatus.Start2 => GoOn() ? PostionStatus.In : PostionStatus.Start1,
            PostionStatus.In => PostionStatus.Look,
            PostionStatus.Look or PostionStatus.Look2 => PostionStatus.Out1,
            PostionStatus.Out1 => PostionStatus.Out2,
            _ => GoOn() ? PostionStatus.Start2 : PostionStatus.Start1,
        };
        PlayerMoveStep();
    }

    public void PlayerMoveStep()
    {
        var target = PlayerMovePositions[(int)playerstatus];
        Walk(MostLegs, target, target, GotoStart);
    }

    public void PlayerMoveTest()
    {
        Log.Info("type " + type);
        if (++type <= MostTestLegs)
            PlayerMoveStep();
    }

    void PlayerMoveStep2(Vector2 table) => Walk(MostTableLegs, table, table with { Y = sceneObject.position.Y }, () =>
    {
        UpdatePlayerImage();
        BuyItem();
        After(BuySeconds, GotoStart);
    });

    void Walk(int mostLegs, Vector2 facing, Vector2 to, Action then)
    {
        if (++type >= mostLegs)
        {
            Log.Info("Player Stand");
            return;
        }

        // A button may send him off while he is still on his way, or buying.
        leg.Kill();
        Cancel(GotoStart);
        movestatus = GetState(facing);
        UpdatePlayerImage();
        leg = sceneObject.MoveTo(to, moveTime).Eased(iamgeeasy).InRealTime().Then(then);
    }

    /// <summary>Whatever the table, it is the same good.</summary>
    static void BuyItem()
    {
        var gamedata = GameManager.instance.gamedata;
        if (gamedata.listitem.GetValueOrDefault(Merchandise).count < 1)
            return;
        gamedata.playerMoney += GameManager.instance.daytask.listitem[Merchandise].price;
        gamedata.UpdatePlayerInfo();
        gamedata.AddItem(Merchandise, 0, 1, isnew: true);
    }

    static bool GoOn() => Chance.Rules.Range(0, 2) == 0;

    void Move()
    {
        RefreshMoveState();
        var frame = count++ % 4;
        mysprite.sprite = loadSprite($"Npc_{playername}_{move + (frame == 3 ? 1 : frame)}");
    }

    void RefreshMoveState() => move = movestatus switch
    {
        MoveStatus.up => 0,
        MoveStatus.left => 6,
        MoveStatus.down => 9,
        _ => 3,
    };

    Sprite? loadSprite(string name) => sso.LoadImage(name);
}
