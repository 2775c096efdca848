/*
 * Numbers channels by position; one added before Max moves it from 3.
 */
namespace Orvane.Model.Shared.Enums;

public enum MossvaleChannelType
{
    Unknown,
    qqgame,
    CloudGame,
    Max,
}
