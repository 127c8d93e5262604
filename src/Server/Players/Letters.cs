using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>Puts letters into players' mail boxes. No other code does that.</summary>
static class Letters
{
    extension(Member me)
    {
        /// <summary>
        /// Sends it in the language of the player's last log-in. If the box is full, the oldest unprotected letter is removed, and one with a gift that was
        /// not taken only if there is no other.
        /// </summary>
        /// <param name="values">The values for the placeholders in title and text.</param>
        public MailDataEx SendLetter(string titleId, string textId, IEnumerable<ObjData> gifts, params object[] values)
        {
            var player = me.State;
            var box = player.OpDataComp.MailListEx;
            long now = me.LatestTime;
            var letter = new MailDataEx
            {
                Id = box.NextId,
                SendTime = now,
                ExpiredTime = GetExpiry(player, now),
                Subject = player.GetText(titleId, values),
                Message = player.GetText(textId, values),
            };
            letter.SetAttachments([.. gifts.Where(gift => gift.Type != ObjType.Unknown)]);
            int surplus = box.Count() + 1 - player.SystemConst.MaxMailNumPerGroup;
            // The gift of an expired letter still waits, too, because this machine's date may be wrong.
            var oldest = box.Where(mail => mail.Protected == 0).OrderBy(mail => mail is { Attachments: not "", TakenTime: 0 });
            player.RemoveLetters(oldest.Take(surplus).Select(mail => mail.Id));
            box.Put(letter);
            return letter;
        }
    }

    extension(PlayerState player)
    {
        /// <summary>A text in the language of the player's last log-in.</summary>
        public string GetText(string id, params object[] values) => string.Format(ServerTexts.Find(id, player.BaseComp.AppLanguage), values);

        public void RemoveLetters(IEnumerable<int> ids)
        {
            foreach (int id in ids.ToList()) player.OpDataComp.MailListEx.Put(new() { Id = id });
        }
    }

    public static long GetExpiry(PlayerState player, long sent) =>
        sent + player.SystemConst.RemoveReceivedMailsAfterNDays * DateTimeEx.OneDayMilliseconds;
}
