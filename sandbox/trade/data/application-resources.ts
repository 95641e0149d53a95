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

/** The bank's decision on an application that the company has approved. An empty record until the bank has decided. */
const cameOf = (id: string): Came[] =>
  applications
    .filter((application) => application.id === id)
    .map(({ status }) => {
      if (status === "REJECTED") return { succeeded: false, reason: "It would already have expired." };
      return status === "APPROVED" ? { succeeded: true } : {};
    });

type Applied = LetterOfCredit | Guarantee | Collection;

interface Settings<Form extends Applied> {
  type: TradeApplicationType;
  /** The names of the members that contain a list and a single record in responses. */
  many: string;
  one: string;
  /** The member that contains a record's key. By default, `id`. */
  key?: string;
  /** The fields that only this type of application has. All are optional, so that incomplete drafts can be saved. */
  takes: Fields;
  /** The fields that an application needs, in addition to its customer, branch and product. */
  needed: readonly (keyof Form & string)[];
  /**
   * Refuses an application that the bank doesn't accept, for any other reason. Its result is stored, because the bank calculates some
   * figures itself.
   */
  checked: (user: User, form: Form) => Form;
  /** Refuses values that can't even be saved in a draft. */
  savable?: (form: Form) => void;
  /** True if the bank also returns the key of a saved draft or template, and whether a template is the user's own. */
  tellsSaved?: boolean;
  /** The members that lists return for each record, in addition to its name and dates. */
  listed: (application: Application<Form>) => object;
  task: [code: string, name: string];
}

const applied: Lists = ({ body }) => ({
  amount: body.contractAmount ?? body.amount,
  creditAccountName: body.beneName ?? body.counterPartyName,
});

/** Refuses an application if a required field or the amount is missing, or if the customer isn't linked to the user's company. */
function whole<Form extends Applied>(user: User, form: Form, needed: readonly (keyof Form & string)[]): Form {
  const missing = (["partyId", "branchId", "productId", ...needed] as const).find((member) => !form[member]);
  if (missing) refuse("PERN_TFA_0004", say`The application is missing ${missing}.`);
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

/**
 * The resources for templates, drafts and applications of one type. All of them are sent to the same address, and their `state` tells them
 * apart.
 */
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
  /** The files of templates, drafts and applications all have to be at the bank already. */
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
        // Customers follow an application by its number.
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
