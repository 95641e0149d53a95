/*
 * Serves a user's mailbox: mails, alerts and mailers, with their unread counts. Mails and alerts
 * sit in one shared list, newest first, and each message carries a side per user with that user's
 * own status, so reading or deleting affects nobody else. New mails and replies both end in send,
 * which differs only in the recipients and the parent it is given. Mailers are stored elsewhere,
 * and what a user did with them is kept in the handled map. Counts and alerts first call remind,
 * so that alerts due by now are included.
 */
import { contents, ownerOf } from "../data/contents";
import { mailSubjects } from "../data/mail-subjects";
import { answered, groupOf, type Message, messageOf, messages, ownSide, sideOf, staffFor } from "../data/mails";
import { type User, users } from "../data/users";
import { digits } from "../server/digits";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { type Call, get, own, post, put } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { handled, mailersOf } from "./data/mailers";
import { remind } from "./data/reminders";

/** The user's messages of one type: those that they have sent (`F`), received (`T`), or both. */
const messagesOf = (user: User, type: Message["messageType"], flag?: "F" | "T", deleted = false) =>
  messages.filter((message) => {
    // A user without a side in the message has no part in it, so it is left out whatever the other
    // filters say.
    const side = ownSide(user, message);
    return side && message.messageType === type && (!flag || side.msgFlag === flag) && side.deleteStatus === deleted;
  });

/** A message as lists return it, without the number of its conversation. */
const listed = ({ interactionId: _, ...message }: Message) => message;

/**
 * Deleted messages don't count, since messagesOf leaves them out unless asked. It also returns
 * only messages in which the user has a side, which the non-null assertion relies on.
 */
const unread = (user: User, type: Message["messageType"]) =>
  messagesOf(user, type, "T").filter((message) => ownSide(user, message)!.status === "U").length;

/**
 * Searches only messages of this type in which the user has a side, so another user's id is
 * refused as not found. The change is merged into that side alone.
 */
function mark(user: User, type: Message["messageType"], id: string, change: object): void {
  const message = findOrRefuse(
    messages.filter((one) => one.messageType === type && ownSide(user, one)),
    id,
    "messageId",
  );
  Object.assign(ownSide(user, message)!, change);
}

/**
 * A question mark at the end of a name makes the field optional. Replies take these fields too and
 * add their own.
 */
const written = {
  messageType: oneOf("M"),
  subject: "text",
  messageBody: "text",
  "expiryDate?": "date",
  subjectId: "text",
  "contentDTO?": listOf({ contentId: "id", "documentId?": "id", title: "text" }),
  "party?": { value: "text" },
} as const;

interface Written {
  subject: string;
  messageBody: string;
  subjectId: string;
  contentDTO?: { contentId: { value: string } }[];
  party?: { value: string };
}

/**
 * Sends a mail. Who the sender is, and which files are theirs, comes from the bank's own records. The request only provides the content.
 */
function send(
  { user, visit, body }: Pick<Call<never, Written>, "user" | "visit" | "body">,
  recipients: Message["messageUserMappings"],
  parent?: Message,
) {
  // A reply joins the conversation of its parent; a new mail starts one with a fresh number.
  const interactionId = parent?.interactionId ?? digits(8);
  const { subject, messageBody, subjectId, contentDTO = [], party } = body;
  // Customers may leave the party out or name their own. Staff may name any, since for them it
  // decides who receives the mail.
  if (user.segment !== "ADMIN" && party && party.value !== user.party.id.value) refuse("PERN_MAL_0002", "This isn't your party.", 403);
  // Both file checks come before the message is built, so a refused mail leaves nothing behind. An
  // unknown file is refused before ownership is looked at.
  const files = contentDTO.map(({ contentId }) => findOrRefuse(contents, contentId.value, "contentId"));
  if (files.some(({ owner }) => owner !== ownerOf(visit))) refuse("PERN_MAL_0003", "One of these files isn't yours.", 403);
  // Only the ids and titles of the stored files are copied, and the quoted parent comes from the
  // stored message. Titles or quotes in the request have no effect.
  const message = messageOf({
    messageType: "M",
    subject,
    messageBody,
    subjectId,
    interactionId,
    contentDTO: files.map(({ contentId, title }) => ({ contentId, title })),
    linkedParent: parent && answered(parent),
    messageUserMappings: [sideOf(user, "F", user.segment === "ADMIN" ? groupOf(user) : undefined), ...recipients],
  });
  // Added at the front because readers of the list expect the newest message first.
  messages.unshift(message);
  return { mail: { interactionId } };
}

/** A party's users, as recipients of a mail from staff. Refused if there are none. */
function usersOf(party: string | undefined) {
  // A missing party matches no user and so leads to the same refusal as a customer without users.
  const found = users.filter(({ party: { id }, segment }) => id.value === party && segment !== "ADMIN");
  return found.length
    ? found.map((user) => sideOf(user, "T"))
    : refuse("PERN_MAL_0001", "This customer has no user who could read a mail.");
}

/**
 * The recipients of a reply. Staff reply to the author of the mail. Customers reply to the member of staff who wrote, and to all who answer
 * mails on the subject.
 */
function answeredBy(mail: Message, user: User) {
  // Each mail gets exactly one side with flag F in send, that of its author.
  const [author] = mail.messageUserMappings.filter(({ msgFlag }) => msgFlag === "F");
  if (author!.userId === user.userName) refuse("PERN_MAL_0004", "This mail is your own.");
  // Looks the author up again, so a reply to a user who has since been removed is refused. The
  // group name of the original mail is carried over.
  const side = sideOf(findOrRefuse(users, author!.userId, "userName"), "T", author!.userGroupName);
  if (user.segment === "ADMIN") return [side];
  // The author may also be among the staff for the subject. Leaving them out here avoids giving
  // them two sides in one message.
  return [side, ...staffFor(mail.subjectId ?? "").filter(({ userId }) => userId !== side.userId)];
}

/**
 * The part of the body that changes to mails and alerts have in common.
 */
const deleted = { messageId: "id" } as const;

export default own([
  get("mailbox/count", ({ user }) => {
    // Must come before the counting, or alerts that have just fallen due would be missing from the
    // numbers.
    remind(user);
    return {
      summary: {
        items: [
          { messageType: "M", unReadCount: unread(user, "M") },
          { messageType: "A", unReadCount: unread(user, "A") },
          { messageType: "B", unReadCount: mailersOf(user).filter(({ status }) => status === "U").length },
        ],
      },
    };
  }),

  get("mailbox/mails?msgFlag={msgFlag}", ({ user, msgFlag }) => ({ mails: messagesOf(user, "M", msgFlag as "F" | "T").map(listed) })),
  get("mailbox/mails?deleteStatus=true", ({ user }) => ({ mails: messagesOf(user, "M", undefined, true).map(listed) })),
  post("mailbox/mails", written, (call) =>
    send(
      call,
      call.user.segment === "ADMIN"
        ? usersOf(call.body.party?.value)
        : staffFor(findOrRefuse(mailSubjects, call.body.subjectId, "subjectId").subjectId),
    ),
  ),
  put(
    "mailbox/mails/{mailId}",
    { ...deleted, messageUserMappings: listOf({ status: oneOf("R", "PD"), deleteStatus: "flag" }) },
    ({ user, mailId, body }) => mark(user, "M", mailId, body.messageUserMappings[0]!),
  ),
  post(
    "mailbox/mails/{mailId}/replyMail",
    {
      ...written,
      messageId: "text",
      linkedParent: { messageId: "text", messageType: oneOf("M"), subject: "text", messageBody: "text", "subjectId?": "text" },
      "subjectId?": "text",
    },
    ({ mailId, ...call }) => {
      // Only mails that the user has received and not deleted can be answered.
      const mail = findOrRefuse(messagesOf(call.user, "M", "T"), mailId, "messageId");
      // The reply takes the subject of the stored mail, whatever the request says, because the
      // subject decides which staff receive it. OTH stands in if the mail has none.
      const body = { ...call.body, subjectId: mail.subjectId ?? "OTH" };
      return send({ ...call, body }, answeredBy(mail, call.user), mail);
    },
  ),

  get("mailbox/alerts", ({ user }) => {
    remind(user);
    return { alertDTOs: messagesOf(user, "A") };
  }),
  put("mailbox/alerts/{alertId}", { ...deleted, messageUserMappings: listOf({ status: oneOf("R", "PD") }) }, ({ user, alertId, body }) =>
    mark(user, "A", alertId, body.messageUserMappings[0]!),
  ),

  get("mailbox/mailers", ({ user, query }) => ({
    mailerUserMapDTOs: mailersOf(user).filter(({ bannerBody, dismissed }) => !query.has("isBanner") || (bannerBody && !dismissed)),
  })),
  put(
    "mailbox/mailers/{mapId}",
    { "mapId?": "text", "status?": oneOf("R", "D"), "dismissed?": oneOf("true") },
    ({ user, mapId, body: { status, dismissed } }) => {
      // The map below accepts any key, so this check is what keeps users from changing mailers
      // that aren't theirs.
      findOrRefuse(mailersOf(user), mapId, "mapId");
      const before = handled.get(mapId);
      // Merges with what is known already. A mailer that was dismissed and is then marked D ends
      // up as { dismissed: true, status: "D" }. The request's text "true" is stored as a boolean.
      handled.set(mapId, { ...before, ...(status && { status }), ...(dismissed && { dismissed: true }) });
    },
  ),
  get("mailCategories", { mailCategoryDTOs: mailSubjects }),
]);
