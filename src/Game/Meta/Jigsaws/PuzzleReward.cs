using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Jigsaws;

/// <summary>A piece for the collection. Owe one from <see cref="Draw"/>, so that the piece that is shown is the one that is paid.</summary>
/// <param name="ElseCoins">Paid in its place when all pieces are found.</param>
public sealed record PuzzleReward(int ElseCoins) : Reward
{
    const float FlyingSize = 220;

    public static readonly FlyingParticleType Particles = new("Puzzle");

    /// <summary>Without one it is drawn when it is paid.</summary>
    public JigsawPiece? Piece { get; init; }

    /// <summary>As reports name it.</summary>
    public string Method { get; init; } = PuzzleService.Free;

    public override Picture Icon =>
        Piece is { } piece && PuzzleService.Find(piece.Puzzle)?.puzzleData.Value.Pieces.ElementAtOrDefault(piece.Piece) is { } own
            ? own
            : Picture.Find("Puzzle")!;

    public override (FlyingParticleType, int)? Flight => (Particles with { Picture = Icon, Size = FlyingSize }, 1);

    /// <summary>A missing piece, else the coins.</summary>
    public static Reward Draw(int elseCoins, string method = PuzzleService.Free) => new PuzzleReward(elseCoins) { Method = method }.Settle();

    public override string Describe(Localization texts) => texts["Puzzle.Piece"];

    public override Reward Settle() =>
        Piece is { } piece && PuzzleService.IsMissing(piece) ? this
        : PuzzleService.GetRandomPieceToReward() is { } other ? this with { Piece = other }
        : new CoinReward(ElseCoins);

    /// <summary>The coins for a finished puzzle fly out of the popup that shows its last piece, if there is one.</summary>
    protected internal override void Grant(RewardSource source, RewardBonus? bonus) =>
        PuzzleService.Win(Piece!.Value, source.Location, Method)?.Pay(from: ModalService.HasPopup<ModalUiPopup>() ? Screen.Size / 2 : null);
}
