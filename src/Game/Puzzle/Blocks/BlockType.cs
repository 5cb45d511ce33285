namespace Dravik.Puzzle.Blocks;

/// <summary>
/// The kinds of block. Levels and saves store the numbers: 1xx stand still or are collected, 2xx move forward,
/// 3xx move forward and back, 370 to 372 are two linked cells that move forward. "_R" slides back when it is stopped.
/// </summary>
public enum BlockType
{
    Custom = 0,
    Custom_R = 50,
    Static1X1 = 101,
    Static1X2 = 102,
    CoinBlock1x1 = 150,
    KeyBlock1x1 = 151,
    KeyholeBlock1x1 = 152,
    GoldenBlock1x1 = 153,
    TokenBlock1x1 = 154,
    Fwd1X1 = 201,
    Fwd1X2 = 202,
    Fwd2X1 = 203,
    Fwd2X2 = 204,
    RotateBlock1x1 = 210,
    Fwd1X1_R = 251,
    Fwd1X2_R = 252,
    FwdBck1X1 = 301,
    FwdBck1X2 = 302,
    FwdBck1X1_R = 351,
    FwdBck1X2_R = 352,
    Linked3 = 370,
    Linked4 = 371,
    Linked5 = 372,
}
