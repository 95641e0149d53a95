/*
 * Lets admins list, create, change and delete mailers, which go to roles, single users or parties.
 * Create and update share checked, which refuses invalid input and turns the request into the
 * stored form before the shared list is touched. An update that alters a text also clears what
 * users did with the mailer in the handled map, so it shows up as new for them.
 */
import { parties } from "../data/parties";
import { users } from "../data/users";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { handled, type Mailer, mailers, statusOf } from "./data/mailers";

const takes = {
  code: "text",
  description: "text",
  priority: oneOf("LOW", "MEDIUM", "HIGH"),
  subject: "text",
  "theme?": "text",
  messageBody: "text",
  "emailContent?": "text",
  "bannerBody?": "text",
  activationDate: "date",
  "hour?": "number",
  "minute?": "number",
  expiryDate: "date",
  sendMode: oneOf("IMMEDIATE", "MANUAL"),
  roles: listOf(oneOf("CORP", "RETAIL", "ADMIN")),
  users: listOf("text"),
  parties: listOf("text"),
} as const;

/**
 * A request has a code where a stored mailer has a messageId; checked turns one into the other.
 */
type Sent = Omit<Mailer, "messageId" | "creationDate"> & { code: string };

/**
 * The id is given on update only. It is then kept, and the mailer's own code doesn't count as a
 * duplicate. Without it a new id is drawn.
 */
function checked(sent: Sent, id?: string) {
  const { code, ...mailer } = sent;
  if (!mailer.roles.length && !mailer.users.length && !mailer.parties.length) refuse("PERN_MLR_0001", "Select at least one Recipient");
  // Both searches stop at the first unknown name or number, which the message then quotes. An
  // unknown user is reported before an unknown party.
  const user = mailer.users.find((name) => !users.some(({ userName }) => userName === name));
  const party = mailer.parties.find((number) => !Object.values(parties).some((one) => one.id.value === number));
  if (user || party) refuse("PERN_MLR_0002", say`There is no ${user ? "user" : "party"} "${user ?? party}".`);
  // Compares only the first ten characters, the day. From "2027-03-22T10:00" that leaves
  // "2027-03-22", and such texts sort by date. A mailer may therefore expire on the day it is
  // sent.
  if (mailer.expiryDate.slice(0, 10) < mailer.activationDate.slice(0, 10))
    refuse("PERN_MLR_0003", "A mailer can't expire before it is sent.");
  if (mailers.some(({ messageId }) => messageId.displayValue === code && messageId.value !== id))
    refuse("PERN_MLR_0004", "This mailer code is already in use.");
  return { ...mailer, messageId: { value: id ?? digits(8), displayValue: code } };
}

/**
 * The status is worked out at each read and isn't written to the stored mailer.
 */
const withStatus = (mailer: Mailer) => ({ ...mailer, status: statusOf(mailer) });

const address = "mailers";
/**
 * The texts whose change makes a mailer new again. A new date or priority doesn't.
 */
const texts = ["subject", "messageBody", "bannerBody"] as const;

export default by(
  ["ADMIN"],
  [
    get(address, ({ query }) => ({
      mailers: where(mailers, query, "description~", { code: ({ messageId }, wanted) => messageId.displayValue.includes(wanted) }).map(
        withStatus,
      ),
    })),
    get(`${address}/{messageId}`, ({ messageId }) => ({ mailer: withStatus(findOrRefuse(mailers, messageId, "messageId")) })),
    task("MB_M_MLR", "Mailer", [
      post(address, takes, ({ body }) => {
        const mailer = { ...checked(body), creationDate: now().toISOString() };
        mailers.unshift(mailer);
        return { mailer };
      }),
      put(`${address}/{messageId}`, takes, ({ messageId, body }) => {
        const mailer = findOrRefuse(mailers, messageId, "messageId");
        // Runs before anything changes, so a refused update keeps both the mailer and the users'
        // marks. Keys in handled begin with the mailer's id and a dot; the dot keeps mailer 1 from
        // matching the keys of mailer 12.
        const changed = checked(body, messageId);
        // The mailer counts as new for users who have only seen its previous text.
        if (texts.some((name) => (mailer[name] ?? "") !== (changed[name] ?? "")))
          for (const mapId of handled.keys()) if (mapId.startsWith(`${messageId}.`)) handled.delete(mapId);
        // The texts have to be compared before this line, because it overwrites the stored mailer
        // in place. The creationDate stays, as changed doesn't contain one.
        return { mailer: Object.assign(mailer, changed) };
      }),
    ]),
    task(
      "MB_M_MLRD",
      "Delete Mailer",
      remove(`${address}/{messageId}`, ({ messageId }) => void discard(mailers, messageId, "messageId")),
    ),
  ],
);
