/*
 * Holds the mailers of the sandbox and works out what each user sees of them. Whether a mailer is
 * scheduled, sent or expired is not stored but derived from its dates and the clock. The mailers
 * are shared by all their recipients; what a user did with one is kept apart in handled, under an
 * id made of mailer and user, and mailersOf joins the two.
 */
import type { WithRequired } from "@/base-models/values";
import type { Mailer as AppMailer } from "@/records/mailers";
import { day } from "../../data/dates";
import { type User, userNumber } from "../../data/users";
import { now, today } from "../../server/clock";
import { stored } from "../../server/state";

/**
 * An interface can't loosen a field it inherits, so the fields that may be missing are taken out
 * first and declared again as optional. The status isn't declared again, because statusOf derives
 * it, and the code is kept as the displayValue of messageId.
 */
export interface Mailer
  extends Omit<
    WithRequired<AppMailer, "messageId" | "creationDate">,
    "status" | "theme" | "code" | "description" | "emailContent" | "bannerBody" | "hour" | "minute"
  > {
  description?: string;
  theme?: string;
  emailContent?: string;
  bannerBody?: string;
  hour?: number;
  minute?: number;
}

/**
 * Fills in a mailer that was sent two days ago and runs for another thirty. The values in more
 * come last and so replace these defaults. Without roles, users or parties it reaches nobody.
 */
const mailer = (id: string, code: string, more: Partial<Mailer> & Pick<Mailer, "subject" | "messageBody">): Mailer => ({
  messageId: { value: id, displayValue: code },
  priority: "MEDIUM",
  activationDate: day(-2),
  expiryDate: day(30),
  sendMode: "IMMEDIATE",
  roles: [],
  users: [],
  parties: [],
  creationDate: day(-3),
  ...more,
});

/** When a mailer is sent: on its activation date, at its time or at midnight, but not before it was created. */
const sentAt = ({ activationDate, creationDate, hour, minute }: Mailer) =>
  new Date(Math.max(new Date(`${activationDate.slice(0, 10)}T00:00`).setHours(hour ?? 0, minute ?? 0), Date.parse(creationDate)));

/**
 * The dates count from today, so the examples keep their state: the first three are sent, the
 * festival greetings expired and the maintenance notice is scheduled.
 */
export const mailers = stored((): Mailer[] => [
  mailer("1", "SAFETY", {
    description: "Keep your password to yourself",
    priority: "HIGH",
    subject: "Keep your password to yourself",
    messageBody: "<p>Never tell anybody your password or a one-time code. <strong>The bank's staff never ask for them.</strong></p>",
    bannerBody: "Never tell anyone your password or a one-time code. Our staff never ask for it.",
    roles: ["RETAIL", "CORP", "ADMIN"],
  }),
  mailer("2", "BRANCHES", {
    subject: "New opening hours",
    messageBody: "<p>From next month our branches are open until five.</p>",
    roles: ["RETAIL"],
  }),
  mailer("3", "RATES", {
    description: "Rates for companies",
    subject: "Rates for companies",
    messageBody: "<p>Deposits of companies earn more from today.</p>",
    bannerBody: "Deposits of companies earn <strong>more</strong> from today.",
    parties: ["000900"],
  }),
  mailer("4", "FESTIVAL", {
    description: "Festival greetings",
    subject: "A happy festival",
    messageBody: "<p>All of us wish you a happy festival.</p>",
    roles: ["RETAIL"],
    activationDate: day(-60),
    expiryDate: day(-30),
  }),
  mailer("5", "MAINTENANCE", {
    description: "Planned maintenance",
    subject: "Planned maintenance",
    messageBody: "<p>Internet banking rests in the night to Sunday.</p>",
    roles: ["RETAIL", "CORP"],
    activationDate: day(6),
    sendMode: "MANUAL",
    hour: 18,
    minute: 30,
  }),
]);

/** The users' actions on their mailers: read (`R`), deleted (`D`) or dismissed the banner. */
export const handled = stored(() => new Map<string, { status?: "R" | "D"; dismissed?: boolean }>());

/**
 * One match is enough: the role, the user name or the party. Administrators of companies count as
 * CORP, as mailers have no role of their own for them.
 */
const isFor = ({ roles, users, parties }: Mailer, { segment, userName, party }: User) =>
  roles.includes(segment === "CORPADMIN" ? "CORP" : segment) || users.includes(userName) || parties.includes(party.id.value);

export const statusOf = (mailer: Mailer): AppMailer["status"] => {
  // Only the days are compared, so a mailer still runs on its expiry date. This comes first
  // because an expired mailer has also passed its time of sending.
  if (mailer.expiryDate.slice(0, 10) < today()) return "EXPIRED";
  return sentAt(mailer) <= now() ? "SENT" : "SCHEDULED";
};

/** The mailers that have reached a user and that the user hasn't removed, newest first. */
export function mailersOf(user: User) {
  // Only sent mailers pass, so scheduled and expired ones stay out of a user's list. Filtering
  // gives a new array, which leaves the stored order untouched.
  return mailers
    .filter((one) => isFor(one, user) && statusOf(one) === "SENT")
    .map((mailer) => {
      const { messageId, subject, messageBody, bannerBody } = mailer;
      // The ISO form in UTC sorts as text in order of time, which the sorting at the end relies
      // on.
      const receivedDate = sentAt(mailer).toISOString();
      // Identifies one user's copy of a mailer: mailer 2 for user number 5 gives "2.5". It is the
      // key in handled, so one user's action doesn't touch the copies of others.
      const mapId = `${messageId.value}.${userNumber(user)}`;
      // A mailer without any recorded action is unread, U. Dismissing its banner doesn't take it
      // off the list; only the status D does.
      const { status = "U", dismissed } = handled.get(mapId) ?? {};
      return { mapId, userId: user.userName, status, dismissed, bannerBody, mailerUserMapDTO: { subject, messageBody, receivedDate } };
    })
    .filter(({ status }) => status !== "D")
    .toSorted((a, b) => b.mailerUserMapDTO.receivedDate.localeCompare(a.mailerUserMapDTO.receivedDate));
}
