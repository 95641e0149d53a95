import type { Identifier } from "@/base-models/values";
import type { MailMessage, MailSide } from "@/records/mails";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { stored } from "../server/state";
import { day } from "./dates";
import { subjectMaps } from "./mail-subjects";
import { openKey } from "./parties";
import { userGroups } from "./user-groups";
import { fullNameOf, type User, users } from "./users";

/** The sender or a recipient of a message, and the message's status for this user. */
interface Side extends MailSide {
  mapId: string;
}

/** A mail (M) or an alert (A). */
export interface Message extends MailMessage {
  /** The conversation that it belongs to. */
  interactionId?: string;
  contentDTO?: { contentId: Identifier; title: string }[];
  /** The mail that this one answers. */
  linkedParent?: Answered;
  messageUserMappings: Side[];
}

interface Answered extends Pick<Message, "messageType" | "subject" | "messageBody" | "subjectId"> {
  messageId: string;
}

export const answered = ({ messageId, messageType, subject, messageBody, subjectId }: Message): Answered => ({
  messageId: messageId.value,
  messageType,
  subject,
  messageBody,
  subjectId,
});

export const sideOf = (user: User, msgFlag: Side["msgFlag"], userGroupName?: string): Side => ({
  mapId: digits(10),
  userId: user.userName,
  username: fullNameOf(user),
  userGroupName,
  msgFlag,
  status: msgFlag === "T" ? "U" : "R",
  deleteStatus: false,
});

/** The staff who receive mails about a subject: the members of its group. If there is no group with members, all of the bank's staff. */
export function staffFor(subjectId: string): Side[] {
  const { groupId } = subjectMaps.find(({ subjects }) => subjects.includes(subjectId)) ?? {};
  const group = userGroups.find(({ id, users: members }) => id === groupId && members.length);
  return users
    .filter((user) => (group ? group.users.some(({ userId }) => userId === user.userName) : user.segment === "ADMIN"))
    .map((user) => sideOf(user, "T", group?.name));
}

/** The staff group in whose name a user writes mails. Undefined if there is none. */
export const groupOf = ({ userName }: User): string | undefined =>
  userGroups.find(({ type, users }) => type === "ADMIN" && users.some(({ userId }) => userId === userName))?.name;

export function messageOf(message: Omit<Message, "messageId" | "creationDate">, creationDate = now().toISOString()): Message {
  const id = digits(12);
  return { messageId: openKey(id), creationDate, ...message };
}

const named = (name: string) => users.find(({ userName }) => userName === name)!;

/** A sample mail from some days ago. A mail by a customer goes to all staff for its subject. */
function earlier(
  daysAgo: number,
  from: string,
  to: string,
  subjectId: string,
  subject: string,
  messageBody: string,
  read = false,
): Message {
  const writer = named(from);
  const staffWrote = writer.segment === "ADMIN";
  const sides = staffWrote ? [sideOf(named(to), "T")] : staffFor(subjectId);
  if (read) for (const side of sides) side.status = "R";
  const messageUserMappings = [sideOf(writer, "F", staffWrote ? groupOf(writer) : undefined), ...sides];
  return messageOf({ messageType: "M", subject, messageBody, subjectId, interactionId: digits(8), messageUserMappings }, day(-daysAgo));
}

const deletedBy = (userName: string, message: Message) => {
  Object.assign(message.messageUserMappings.find(({ userId }) => userId === userName)!, { status: "R", deleteStatus: true });
  return message;
};

/** A time in the month this many months ago. Monthly entries for that day were booked on the accounts at the same time. */
const bookedOn = (dayOfMonth: number, monthsAgo: number): Date =>
  new Date(now().getFullYear(), now().getMonth() - monthsAgo, dayOfMonth, 10);

const notices: [dayOfMonth: number, subject: string, text: string][] = [
  [2, "Salary credited", "INR 1,25,000.00 was credited to your account xxxxxxxx4121."],
  [6, "Login from a new device", "Someone logged in with your user name on a device that we don't recognize. Call us if it wasn't you."],
  [10, "Installment paid", "Your home loan installment was paid."],
  [14, "Cash withdrawn", "INR 3,000.00 was withdrawn with your debit card."],
];

/** The newest comes first. */
export const messages = stored((): Message[] => {
  const ravi = named("careful");
  const alerts = notices
    .flatMap(([dayOfMonth, subject, messageBody]) =>
      Array.from({ length: 7 }, (_, monthsAgo) => ({ subject, messageBody, date: bookedOn(dayOfMonth, monthsAgo) })),
    )
    .filter(({ date }) => date <= now())
    .toSorted((one, other) => +other.date - +one.date)
    .slice(0, 23)
    .map(({ date, subject, messageBody }, index) => {
      const side = sideOf(named("retail"), "T");
      if (index > 3 || subject === "Installment paid") side.status = "R";
      return messageOf({ messageType: "A", subject, messageBody, messageUserMappings: [side] }, date.toISOString());
    });
  const company = messageOf(
    {
      messageType: "A",
      subject: "Payroll sent",
      messageBody: "The salaries of this month were sent.",
      messageUserMappings: [sideOf(named("maker"), "T")],
    },
    [0, 1, 2]
      .map((monthsAgo) => bookedOn(29, monthsAgo))
      .find((date) => date <= now())!
      .toISOString(),
  );
  const question = earlier(
    2,
    "retail",
    "adminmaker",
    "CRD",
    "Card not accepted abroad",
    "My card was refused in Singapore. What can I do?",
    true,
  );
  const answer = earlier(
    1,
    "adminmaker",
    "retail",
    "CRD",
    `Re :${question.subject}`,
    "We have allowed your card abroad. Please try it again.",
  );
  return [
    { ...answer, linkedParent: answered(question) },
    question,
    earlier(3, "careful", "adminapprover", "LOAN", "Lower rate", "Do I get a lower rate if I pay earlier?"),
    earlier(5, "adminapprover", "retail", "LOAN", "Your home loan", "Your home loan documents are ready at your branch.", true),
    earlier(6, "adminmaker", "maker", "PAY", "Limits of your company", "Your limits for bulk payments will increase next month."),
    deletedBy("retail", earlier(20, "adminmaker", "retail", "ACC", "Holidays", "Our branches are closed on Friday.")),
    messageOf(
      {
        messageType: "M",
        subject: "Welcome",
        messageBody: "<p>It's good to have you with us.</p><p>Write to us from here whenever you have a question.</p>",
        subjectId: "OTH",
        messageUserMappings: [sideOf(named("adminapprover"), "F"), { ...sideOf(named("retail"), "T"), status: "R" }, sideOf(ravi, "T")],
      },
      day(-90),
    ),
    ...alerts,
    company,
  ];
});

/**
 * The user's own part in a message, as its sender or recipient. Undefined if there is none, or if the user has deleted the message for
 * good.
 */
export const ownSide = ({ userName }: User, { messageUserMappings }: Message): Side | undefined =>
  messageUserMappings.find(({ userId, status }) => userId === userName && status !== "PD");

/** True if a file is attached to a mail. The next function only looks at mails that the user can read. */
export const isFileOfMail = (id: string): boolean => mailsWith(id).length > 0;
export const isOnMail = (user: User, id: string): boolean => mailsWith(id).some((mail) => !!ownSide(user, mail));
const mailsWith = (id: string) => messages.filter(({ contentDTO }) => contentDTO?.some(({ contentId }) => contentId.value === id));
