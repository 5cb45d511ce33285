/*
 * Gives KindConverter the ending "Reward", which stored kinds go without: CoinReward is stored as
 * "Coin".
 */
using Dravik.Util.Serialization;

namespace Dravik.Meta.Rewards;

sealed class RewardConverter() : KindConverter<Reward>(nameof(Reward));
