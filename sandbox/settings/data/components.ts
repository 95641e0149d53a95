// biome-ignore lint/style/noRestrictedImports: the users' menus decide which components they can open
import { menuEntriesOf, menuOf } from "@/framework/elements/core/menu/menu-item";
import type { UserSegment } from "@/records/users";
import { holds } from "../../data/entitlements";
import { onlyLooks, type User } from "../../data/users";
import { transactionsOf } from "./component-tasks";

/**
 * The files of all components. Their paths, not their contents, tell the bank the family and name of each component.
 * In a component's own folder, only the component with the folder's name needs a permission. Others, e.g. its review or further steps, come
 * with it.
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

/** The components that each segment's menu leads to. */
const menus = new Map(
  segments.map((segment) => [segment, new Set(menuEntriesOf(menuOf(segment)).map(({ item }) => item.component ?? item.name))]),
);
const readersOf = (names: string[]) => segments.filter((segment) => names.some((name) => menus.get(segment)!.has(name)));

/** Parts of other screens, with the segments that can open them. The menus of their family don't show that. */
const parts: Record<string, UserSegment[]> = {
  "available-limits": segments,
  "transfer-view-limits": segments,
  "bank-custom-limits": ["ADMIN", "CORPADMIN"],
  "limit-data-grid": ["ADMIN", "CORPADMIN"],
  /** There are two: for dashboards and for letters of credit. */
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

/** Screens for the bank's staff in families that are otherwise for customers. */
const staffsOwn = "workflow-base workflow-configuration workflow-confirm report wallet-configuration".split(" ");

/**
 * True if a segment's users can open a component. The bank's staff can open all. Components that only administrators' menus lead to are
 * closed to customers, and most others are open to everyone.
 */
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

/**
 * Components that show more than the way to their transactions, so users who can only view may open them, too. All others that lead to a
 * transaction are forms.
 */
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

/** The components that come with a form. Users who can't fill in the form still need them to read what others have entered. */
const besides = (form: string) => [
  `review-${form}`,
  ...paths.filter((path) => path.at(-2) === form && path.at(-1) !== form).map((path) => path.at(-1)!),
];

/** The components that a user can open. Those whose transactions are all missing from the user's roles are left out. */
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
