// biome-ignore lint/style/noRestrictedImports: who may open a component follows from whose menu leads to it
import { menuEntriesOf, menuOf } from "@/framework/elements/core/menu/menu-item";
import type { UserSegment } from "@/records/users";
import { holds } from "../../data/entitlements";
import { onlyLooks, type User } from "../../data/users";
import { transactionsOf } from "./component-tasks";

/**
 * Every component that a bank knows, as its family and its name. Its folder has that name, too: what else stands there, a review or a
 * further step, comes with it and needs no right of its own. The files themselves aren't read.
 */
const sources = Object.keys(
  import.meta.glob([
    "/src/components/**/*.{screen,flow}.tsx",
    "/src/extensions/components/**/*.{screen,flow}.tsx",
    "/src/lzn/*/components/**/*.{screen,flow}.tsx",
  ]),
);
const paths = sources.map((file) => file.replace(/^.*?\/components\/|\.(screen|flow)\.tsx$/g, "").split("/"));

const files = paths.flatMap((path) => {
  const [name, folder] = [path.at(-1)!, path.at(-2)];
  if (path.length > 2 && folder !== name) return [];
  return { family: path.slice(0, path.length > 2 ? -2 : -1).join("/"), name };
});

const segments: UserSegment[] = ["RETAIL", "CORP", "CORPADMIN", "ADMIN"];
const isAdministrator = (segment: UserSegment) => segment.endsWith("ADMIN");

/** Whose menus lead to a component, and to any of its family. */
const menus = new Map(
  segments.map((segment) => [segment, new Set(menuEntriesOf(menuOf(segment)).map(({ item }) => item.component ?? item.name))]),
);
const readersOf = (names: string[]) => segments.filter((segment) => names.some((name) => menus.get(segment)!.has(name)));

/** Parts of other screens, for whose users their family's menus don't speak. */
const parts: Record<string, UserSegment[]> = {
  "available-limits": segments,
  "transfer-view-limits": segments,
  "bank-custom-limits": ["ADMIN", "CORPADMIN"],
  "limit-data-grid": ["ADMIN", "CORPADMIN"],
  /** Of dashboards, and of letters of credit. */
  "template-list": ["ADMIN", "CORP"],
  "dashboard-list": ["ADMIN"],
  "create-theme": ["ADMIN"],
  "review-theme": ["ADMIN"],
  "create-mapping": ["ADMIN"],
  "review-mapping": ["ADMIN"],
  "select-persona": ["ADMIN"],
  "dashboard-mapping": ["ADMIN"],
  "dashboard-mapping-list": ["ADMIN"],
  "review-dashboard-mapping": ["ADMIN"],
};

/** Families of the bank's staff that no menu leads to. */
const staffOnly = ["configurations"];

/** Screens of the bank's staff in a family that is the customers' otherwise. */
const staffsOwn = "workflow-base workflow-configuration workflow-confirm report wallet-configuration".split(" ");

/** Administrators' screens are theirs alone, the bank's staff may open a company administrator's. Anybody may open the others. */
function mayOpen(segment: UserSegment, { family, name }: (typeof files)[number]): boolean {
  if (segment === "ADMIN") return true;
  if (staffOnly.includes(family.split("/")[0]!) || staffsOwn.includes(name)) return false;
  if (parts[name]) return parts[name].includes(segment);
  const named = readersOf([name]);
  const around = files.filter((one) => one.family === family && !staffsOwn.includes(one.name)).map((one) => one.name);
  const readers = named.length ? named : readersOf(around);
  if (family.startsWith("widgets/") || !readers.length) return !family.includes("admin") || isAdministrator(segment);
  return readers.includes(segment) || !readers.every(isAdministrator);
}

const granted = new Map<UserSegment, string[]>();

/** The components that a segment's users may open. */
export function components(segment: UserSegment): string[] {
  const names = granted.get(segment) ?? [...new Set(files.filter((file) => mayOpen(segment, file)).map(({ name }) => name))];
  granted.set(segment, names);
  return names;
}

/** Has more to show than the way to its transactions: whoever may only view opens it, too. Any other that leads to one is a form. */
const shows = new Set(
  `alerts-subscription manage-bill-payments bill-payments-favorites biller-list biller-details bill-payment favorites
  manage-payees-billers debtor-group-list nach-mandate scheduled-payments
  standing-instruction-detail standing-instructions-landing standing-instructions-list
  card-details debit-card-details sweep-in-instruction generate-mmid cpps casa-nominee-list td-nominee-list rd-nominee-list nominee
  service-request register-request view-structure process-management-approval create-beneficiary-maintenance add-forex-bene
  virtual-account virtual-entity-create virtual-multi-currency-account
  goals goal-category-view preview-dashboard-design report-generation scheduled-reports register-deregister-offline-otp`.split(/\s+/),
);

const flows = new Set(sources.flatMap((file) => /([^/]+)\.flow\.tsx$/.exec(file)?.[1] ?? []));
const isForm = (name: string): boolean =>
  !shows.has(name) && !/\breview\b/.test(name) && (flows.has(name) || transactionsOf(name).some((code) => !code.includes("_I_")));

/** What comes with a form: whoever may not fill it in still reads what others have entered. */
const besides = (form: string) => [
  `review-${form}`,
  ...paths.filter((path) => path.at(-2) === form && path.at(-1) !== form).map((path) => path.at(-1)!),
];

/** The components that a user may open: not those whose every transaction his roles lack. */
export const componentsOf = (user: User): string[] =>
  components(user.segment)
    .filter((name) => {
      const codes = transactionsOf(name);
      return !codes.length || codes.some((code) => holds(user, code, "Perform") || holds(user, code, "View"));
    })
    .flatMap((name) => (user.segment === "CORP" && onlyLooks(user) && isForm(name) ? besides(name) : name));

/** The widgets of one family. */
export const widgets = (module: string): string[] => [
  ...new Set(files.filter(({ family }) => family === `widgets/${module}`).map(({ name }) => name)),
];

/** Every family of widgets. */
export const families = (): string[] => [...new Set(files.flatMap(({ family }) => /^widgets\/([^/]+)/.exec(family)?.[1] ?? []))];
