using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>The one way in which a letter comes into a mail box.</summary>
static class Letters
{
    extension(PlayerState player)
    {
        /// <summary>Sends it in the language of the player's last log-in. In a full box the oldest unprotected letter makes way.</summary>
        /// <param name="values">They fill the gaps of title and text.</param>
        public MailDataEx SendLetter(string titleId, string textId, IEnumerable<ObjData> gifts, params object[] values)
        {
            var box = player.OpDataComp.MailListEx;
            var letter = new MailDataEx
            {
                Id = box.NextId,
                SendTime = player.CurrentServerTime,
                ExpiredTime = player.GetExpiryOfNewLetter(),
                Subject = player.GetText(titleId, values),
                Message = player.GetText(textId, values),
            };
            letter.SetAttachments([.. gifts.Where(gift => gift.Type != ObjType.Unknown)]);
            int surplus = box.Count() + 1 - player.SystemConst.MaxMailNumPerGroup;
            player.RemoveLetters(box.Where(mail => mail.Protected == 0).Take(surplus).Select(mail => mail.Id));
            box.Put(letter);
            return letter;
        }

        public long GetExpiryOfNewLetter() =>
            player.CurrentServerTime + player.SystemConst.RemoveReceivedMailsAfterNDays * DateTimeEx.OneDayMilliseconds;

        /// <summary>A text in the language of the player's last log-in.</summary>
        public string GetText(string id, params object[] values) => string.Format(ServerTexts.Find(id, player.BaseComp.AppLanguage), values);

        public void RemoveLetters(IEnumerable<int> ids)
        {
            foreach (int id in ids.ToList()) player.OpDataComp.MailListEx.Put(new() { Id = id });
        }
    }
}
