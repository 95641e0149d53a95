import type { Collection, Guarantee, LetterOfCredit, TradeApplicationState, TradeApplicationType } from "@/records/trade-finance";
import { branches } from "../../data/branches";
import { rateOf } from "../../data/forex";
import type { User } from "../../data/users";
import { type Came, containing } from "../../server/approval";
import { now } from "../../server/clock";
import { done, findOrRefuse } from "../../server/records";
import { refuse, say } from "../../server/refusal";
import { type Area, get, type Lists, post, put, remove, task } from "../../server/resource";
import { type Fields, listOf, oneOf, recordOf } from "../../server/shape";
import { type Application, applications, keepApplication, ownSaved, savedFor } from "./applications";
import { partiesOf } from "./contract-rules";
import { attached } from "./documents";

/** The bank is to decide on what a company has approved. */
const cameOf = (id: string): Came[] =>
  applications
    .filter((application) => application.id === id)
    .map(({ status }) => {
      if (status === "REJECTED") return { succeeded: false, reason: "It would have expired by now." };
      return status === "APPROVED" ? { succeeded: true } : {};
    });

type Applied = LetterOfCredit | Guarantee | Collection;

interface Settings<Form extends Applied> {
  type: TradeApplicationType;
  /** The names under which a list and a single record are answered. */
  many: string;
  one: string;
  /** The member that holds a record's key. */
  key?: string;
  /** What a form may hold beyond what all do, all of it optional: a draft is saved as far as it goes. */
  takes: Fields;
  /** What an application can't lack beside its customer, branch and product. */
  needed: readonly (keyof Form & string)[];
  /** Refuses what else no bank would take in. Its result is kept: the bank trusts no figure that it can reckon itself. */
  checked: (user: User, form: Form) => Form;
  /** Refuses what can't even be saved. */
  savable?: (form: Form) => void;
  /** Whether the bank tells the key of what is only saved, too, and whose a template is. */
  tellsSaved?: boolean;
  /** What a list tells of each beside its name and dates. */
  listed: (application: Application<Form>) => object;
  task: [code: string, name: string];
}

const applied: Lists = ({ body }) => ({
  amount: body.contractAmount ?? body.amount,
  creditAccountName: body.beneName ?? body.counterPartyName,
});

/** Refuses an application that doesn't say for which of the company's customers it is, at which branch, or how much it is about. */
function whole<Form extends Applied>(user: User, form: Form, needed: readonly (keyof Form & string)[]): Form {
  const missing = (["partyId", "branchId", "productId", ...needed] as const).find((member) => !form[member]);
  if (missing) refuse("PERN_TFA_0004", say`The application lacks ${missing}.`);
  const party = partiesOf(user).find(({ id }) => id.value === form.partyId.value);
  if (!party) refuse("PERN_TFA_0005", "This customer isn't linked to your company.", 403);
  findOrRefuse(branches, form.branchId);
  const { amount, currency } = "contractAmount" in form ? form.contractAmount : form.amount;
  rateOf(currency);
  if (!amount || amount <= 0) refuse("PERN_TFA_0006", "Amount should be greater than 0");
  if (amount >= 1e12) refuse("PERN_TFA_0006", "Amount should be lesser than 1 trillion");
  return { ...form, partyId: party.id };
}

const ofAll = {
  "visibility?": "text",
  "partyId?": "id",
  "branchId?": "text",
  "productId?": "text",
  "remarks?": "text",
  "attachedDocuments?": listOf(recordOf("contentId")),
} as const;

/** Templates, drafts and applications of one kind: all of them go to one address, and their state tells them apart. */
export function applicationResources<Form extends Applied>(address: string, settings: Settings<Form>): Area {
  const { type, many, key = "id", needed, checked, savable, tellsSaved, listed } = settings;
  const takes: Fields = { ...ofAll, ...settings.takes };
  const withForm = (application: Application) => application as Application<Form>;
  const asTold = (user: User, { id, userName, applicationNumber, applicationDate, lastUpdatedDate, form }: Application) => ({
    ...form,
    [key]: id,
    userName,
    applicationNumber,
    applicationDate,
    lastUpdatedDate,
    ...(tellsSaved && form.state === "TEMPLATE" && { currentUser: userName === user.userName }),
  });
  /** Whatever it's to be, its files are at the bank. */
  const received = <State>(user: User, body: object, before?: Application["form"]) => {
    const form = body as unknown as Form & { state: State };
    savable?.(form);
    return { ...form, attachedDocuments: attached(user, form.attachedDocuments, before?.attachedDocuments) };
  };
  const lists = (["TEMPLATE", "DRAFT"] as const).flatMap((state) => {
    const list = `${address}/${state.toLowerCase()}s`;
    return [
      get(list, ({ user }) => ({
        [many]: savedFor(user, type, state).map((saved) => {
          const { id, userName, applicationDate, lastUpdatedDate, form } = saved;
          return { [key]: id, name: form.name, userName, applicationDate, lastUpdatedDate, ...listed(withForm(saved)) };
        }),
      })),
      get(`${list}/{saved}`, ({ user, saved }) => ({ [settings.one]: asTold(user, findOrRefuse(savedFor(user, type, state), saved)) })),
    ];
  });
  const [code, name] = settings.task;
  const saved = { ...takes, [key]: "text", state: oneOf("TEMPLATE", "DRAFT"), "name?": "text" } as const;
  return [
    lists,
    task(
      code,
      name,
      post(address, { ...takes, state: oneOf("TEMPLATE", "DRAFT", "INITIATED"), "name?": "text" }, ({ user, body }) => {
        const form = received<TradeApplicationState>(user, body);
        const isSent = form.state === "INITIATED";
        const { id, applicationNumber } = keepApplication(
          user,
          type,
          isSent ? { ...checked(user, whole(user, form, needed)), state: form.state } : form,
        );
        // What was sent is followed by its number.
        if (isSent || tellsSaved)
          return containing({ [settings.one]: { [key]: applicationNumber ?? id, applicationNumber } }, () => cameOf(id));
      }),
      { when: ({ body }) => body.state === "INITIATED", lists: applied },
    ),
    put(`${address}/{saved}`, saved, ({ user, saved, body }) => {
      const application = ownSaved(user, type, saved);
      if ((body as Fields)[key] !== saved) refuse("PERN_TFA_0003", "The record has another key than its address.");
      const form = received<"TEMPLATE" | "DRAFT">(user, body, application.form);
      Object.assign(application, { form, status: form.state, lastUpdatedDate: now().toISOString() });
    }),
    remove(`${address}/{saved}`, ({ user, saved }) => {
      applications.splice(applications.indexOf(ownSaved(user, type, saved)), 1);
      return { status: done };
    }),
  ];
}
