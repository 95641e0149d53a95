import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { formatDate, rateText } from "@/base-models/formatters";
import { authViewModel } from "@/base-models/second-factor";
import { isAmount, isDate, valueAsText } from "@/framework/elements/api/display/value";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { trees } from "@/framework/elements/core/menu/trees";
import { bank, beTerse, send } from "@/test/bank";
import { calm, controlsIn, fillIn, fillInNeeded, fillInOtherwise, nothingToChoose } from "@/test/fill-in";
import { choose, enter, giveCode, open, press } from "@/test/open";

interface Rules {
  start?: (params: object) => unknown;
  create?: unknown;
}

const flows = import.meta.glob<{ default: { rules: Rules } }>("/src/{components,extensions}/**/*.flow.tsx");
const screens = Object.keys(import.meta.glob("/src/{components,extensions}/**/*.screen.tsx"));

/** Flows that can be opened with or without a record, and forms that have a review without being flows. */
const others =
  `add-edit-nominee add-money-to-wallet add-new-debtor create-vpa credit-card-payment credit-card-renewal edit-network-rule wallet-pay
  wallet-request adhoc-draft cheque-book-request create-mapping edit-forex-deal-settings limit-package mobile-banking-registration
  multiple-bill-payments payments-money-transfer physical-statement statement-request sweep-in-instruction`.split(/\s+/);

/** How to open some forms: by an action on another page, or with a first choice that few other forms need. */
const ways: Record<string, { from?: string; begin: () => Promise<void> }> = {
  "mapping-create": { from: "mapping-base", begin: () => press("Create") },
  "mapping-update": {
    from: "mapping-base",
    async begin() {
      await enter("Mapping Code", "SERVICE");
      await press("Search");
      await press("SERVICE");
    },
  },
  "sms-banking-event": { from: "sms-banking-search", begin: () => press("Add New") },
  "quick-recharge": { begin: () => choose("Category", "Mobile") },
};

/** Opens a form as a user does. If it needs an account at another bank, links one first. */
async function openForm(name: string, as: string): Promise<DashboardModel> {
  if (name === "account-aggregation-payment") await linkAccount(as);
  const { from = name, begin } = ways[name] ?? {};
  const dashboard = await open(from, { as });
  await begin?.();
  return dashboard;
}

/** Links an account at another bank, since no sample user has one from the start. */
async function linkAccount(user: string) {
  const bankCode = "NORD";
  const { state } = (await send(user, "POST accesstokens/authorizations", { bankCode })).body;
  await send(user, "POST accesstokens", { code: `agreed-${bankCode}`, state });
  await send(user, "PATCH externalBankAccounts/77001004121", { bankCode, linked: true });
}

/** The families whose forms are tested in a file of their own. One file tests the forms of all other families. */
const parts = {
  accounts: /^(accounts|demand-deposits|loans|sweep-orders|virtual-account)$/,
  deposits: /^(recurring-deposit|term-deposits)$/,
  payments: /^(bill-payments|payee|payments|upi|wallet)$/,
  services: /^(addons|creditcard|omni)$/,
};

type Part = keyof typeof parts | "others";

const partOf = (file: string): Part => {
  const family = file.match(/components\/([\w-]+)/)![1]!;
  return (Object.keys(parts) as (keyof typeof parts)[]).find((part) => parts[part].test(family)) ?? "others";
};

const nameOf = (file: string) => file.slice(file.lastIndexOf("/") + 1).replace(/\.\w+\.tsx$/, "");

/** Finds the forms of a part that can be opened without parameters. */
async function findForms(part: Part): Promise<string[]> {
  const menu = new Set(JSON.stringify(trees).match(/[\w-]+/g));
  const found = Object.entries(flows).map(async ([file, load]) => {
    const name = nameOf(file);
    if (partOf(file) !== part) return [];
    if (menu.has(name) || others.includes(name)) return [name];
    const { start, create } = (await load()).default.rules;
    return start?.length === 0 || create ? [name] : [];
  });
  const screensOfPart = screens.filter((file) => partOf(file) === part).map(nameOf);
  return [...new Set([...(await Promise.all(found)).flat(), ...screensOfPart.filter((name) => others.includes(name))])];
}

/**
 * Returns the sample users to whom the bank offers a form. The bank doesn't list forms that only another page leads to: all users can open
 * those.
 */
async function usersOf(name: string): Promise<string[]> {
  const users = ["retail", "maker", "adminmaker", "saver"]; // only `saver` has a loan on a deposit
  const offered = await Promise.all(users.map(async (user) => (await send(user, "GET me")).body.authorizedUIComponents.includes(name)));
  return offered.includes(true) ? users.filter((_, at) => offered[at]) : users;
}

interface Watch {
  /** Runs while a request is pending. */
  during?: () => void;
  /** The changes that were sent to the bank, without duplicates. */
  sent?: Set<string>;
  /** True if the bank refuses all changes. */
  refuses?: boolean;
  /** Figures that differ in the bank's responses to changes, as pages show them: the final figure by the reviewed one. */
  figures: Map<string, string>;
  /** True if the bank's staff still have to act, or the change is being processed. Undefined if the bank hasn't accepted a change yet. */
  isPending?: boolean;
}

/** Returns a response as if the bank had calculated again since the review: with other amounts, days and rates. */
function reckonedAnew(told: unknown, figures: Map<string, string>, name = ""): unknown {
  const differs = <Figure>(other: Figure, written: (figure: Figure) => string): Figure => {
    figures.set(written(told as Figure), written(other));
    return other;
  };
  if (name === "responseText") return JSON.stringify(reckonedAnew(JSON.parse(told as string), figures));
  if (Array.isArray(told)) return told.map((one) => reckonedAnew(one, figures));
  if (isAmount(told) && told.amount) return differs({ ...told, amount: told.amount + 7 }, (amount) => valueAsText(amount));
  if (/rate$/i.test(name) && typeof told === "number") return differs(told + 0.25, (rate) => rateText(rate)!);
  if (isDate(told))
    return differs(new Date(Date.parse(`${told}`) + 400 * 86_400_000).toISOString().slice(0, `${told}`.length), (day) => formatDate(day));
  if (typeof told !== "object" || !told) return told;
  return Object.fromEntries(Object.entries(told).map(([member, value]) => [member, reckonedAnew(value, figures, member)]));
}

function watchCalls(): Watch {
  const { fetch } = globalThis;
  const watch: Watch = { figures: new Map() };
  vi.stubGlobal("fetch", async (address: string, init: RequestInit = {}) => {
    const sent = `${init.method ?? "GET"} ${address} ${init.body ?? ""}`.replace(/QUMAbatch[\w-]+|x-nonce: [\w-]+/g, "");
    const isChange = !address.includes("/session/") && /^(POST|PUT|PATCH|DELETE) (?!\S*\/batch )/m.test(sent);
    if (isChange) watch.sent?.add(sent);
    if (isChange && watch.refuses) return Response.json({ status: { message: { detail: "Not today.", type: "ERROR" } } }, { status: 400 });
    await new Promise((resolve) => setTimeout(resolve));
    watch.during?.();
    const answer = await fetch(address, init);
    if (!isChange || !watch.sent || !answer.ok) return answer;
    const told = await answer.text();
    watch.isPending = /"service(Id|ID)":|"status":"SNT"/.test(told);
    return new Response(JSON.stringify(reckonedAnew(JSON.parse(told), watch.figures)), answer);
  });
  return watch;
}

const form = () => document.querySelector("form");
/** Returns the text of the page's forms, without remaining times, which change by themselves. */
const page = () => {
  const forms = [...document.querySelectorAll("form")].map((one) => one.cloneNode(true) as Element);
  for (const running of forms.flatMap((one) => [...one.querySelectorAll("time")])) running.remove();
  return forms.map(({ textContent }) => textContent).join("\n");
};

/** Returns the first cell of each table row, which names the entry. */
const listed = () => [...document.querySelectorAll("tbody tr > :first-child")].map(({ textContent }) => textContent);

const buttonIn = (place: Element, name: RegExp) => [...place.querySelectorAll("button")].find(({ textContent }) => name.test(textContent));

/** Presses a form's main button, and agrees if the app asks a question. */
async function submit() {
  const button = form()?.querySelector("button[type=submit]");
  if (button) fireEvent.click(button);
  await calm();
  const question = !authViewModel.get() && document.querySelector("[role=dialog], [role=alertdialog]");
  const yes = question && buttonIn(question, /^(Ok|Yes|Confirm|Continue|Proceed)$/i);
  if (!yes) return;
  fireEvent.click(yes);
  await calm();
}

async function confirm(watch: Watch, refuses = false): Promise<string> {
  const sent = new Set<string>();
  Object.assign(watch, { sent, refuses });
  await fillIn(form()!);
  await submit();
  if (authViewModel.get()) await giveCode();
  await calm();
  Object.assign(watch, { sent: undefined, refuses: false });
  return [...sent].join("\n");
}

/** Forms that block a card. This takes effect at once, although the bank's staff also get a request. */
const holdsAtOnce = /block|hotlist/;

/**
 * True if the form marks no error although it wasn't accepted, or if an earlier choice leaves no options. If it has a "Done" button, an
 * entry only has to be added.
 */
const isStuck = (form: Element) =>
  !(form.querySelector("[data-error=true]") || buttonIn(form, /^Done$/)) || form.textContent.includes(nothingToChoose);

/** If a record is only shown, presses "Edit" first. */
async function edit() {
  const button = !document.querySelector("form button[type=submit]") && buttonIn(document.body, /^Edit$/);
  if (button) fireEvent.click(button);
  await calm();
}

async function goToReview(dashboard: DashboardModel, watch: Watch, faults = new Set<string>()) {
  await edit();
  for (let tries = 0; tries < 6 && form() && !dashboard.isReviewScreen; tries++) {
    const sent = form()!;
    await fillIn(sent);
    await edit();
    if (tries && isStuck(sent)) await fillInOtherwise(sent, tries);
    else if (tries) await fillInNeeded(sent);
    const entry = buttonIn(sent, /^Done$/) ?? (tries && isStuck(sent) ? buttonIn(sent, /^Add$/) : undefined);
    if (entry) fireEvent.click(entry);
    await calm();
    watch.during = () => {
      const isSent = sent.querySelector("button[type=submit][data-loading]");
      if (isSent && controlsIn(sent).some((control) => !control.closest("[inert]"))) faults.add("can be changed while it is sent");
    };
    await submit();
    watch.during = undefined;
  }
}

/** Returns what keeps a form from its review: the marked fields and messages or, if there are none, the text of the page. */
function obstacle(): string {
  const marked = [...document.querySelectorAll("form [aria-invalid=true], form [data-error=true], form [role=alert]")];
  const said = marked.map((one) => (one.closest(".mantine-InputWrapper-root") ?? one).textContent);
  return (
    [...new Set(said)].join("; ") ||
    [...document.querySelectorAll("body > div > :not(style)")].map(({ textContent }) => textContent).join(" ")
  );
}

/**
 * True if the review hides something that is sent in a collapsed section. Sections that load their content when they are opened don't
 * count, as that isn't sent.
 */
async function foldsUp(watch: Watch): Promise<boolean> {
  for (const button of form()!.querySelectorAll("button[aria-expanded=false]:not([aria-haspopup])")) {
    let isRead = false;
    watch.during = () => {
      isRead = true;
    };
    fireEvent.click(button);
    await calm();
    watch.during = undefined;
    if (!isRead) return true;
    fireEvent.click(button);
  }
  return false;
}

/**
 * Goes through a form to its review, back and forward again, and confirms it. Returns the faults, or undefined if the review wasn't
 * reached.
 */
async function follow(name: string, dashboard: DashboardModel, watch: Watch): Promise<string[] | undefined> {
  const faults = new Set<string>();
  await goToReview(dashboard, watch, faults);
  if (!dashboard.isReviewScreen) return undefined;
  const shown = page();
  const reviewed = listed();
  if (await foldsUp(watch)) faults.add("hides some of what is confirmed");
  const sent = await confirm(watch, true);
  act(() => history.back());
  await calm();
  if (form() && !dashboard.isReviewScreen) await fillIn(form()!, true);
  act(() => history.forward());
  await calm();
  if (!dashboard.isReviewScreen) return [...faults]; // a dialog that was opened has replaced the next entry of the history
  if (page() !== shown) faults.add("shows something else after Back, a change and Forward");
  if (!(await confirm(watch)).startsWith(sent)) faults.add("sends something else after Back, a change and Forward");
  if (screen.queryByText(/We couldn't show/)) faults.add("can't tell its outcome where the bank says little of it");
  for (const entry of reviewed) if (!document.body.textContent.includes(entry)) faults.add(`doesn't keep ${entry} in its outcome`);
  if (watch.isPending && !holdsAtOnce.test(name) && document.querySelector("[data-outcome=done]"))
    faults.add("calls done what the bank is still to do");
  return [...faults];
}

/**
 * Goes through the form again, with a bank that returns the final figures. Returns those for which the outcome still shows the reviewed
 * figure.
 */
async function followFigures(name: string, as: string): Promise<string[]> {
  cleanup();
  vi.restoreAllMocks(); // the bank returns full responses again
  bank.reset();
  const dashboard = await openForm(name, as);
  const watch = watchCalls();
  await calm();
  await goToReview(dashboard, watch);
  await confirm(watch);
  const outcome = document.body.textContent;
  return [...watch.figures]
    .filter(([reviewed, done]) => outcome.includes(reviewed) && !outcome.includes(done))
    .map(([reviewed, done]) => `says ${reviewed} where the bank says ${done}`);
}

/**
 * Tests that every form of a part sends what its review shows, whatever is changed while it is sent and after Back, and that its outcome
 * shows the bank's final figures. Each part has a file of its own, so that several are tested in parallel.
 */
export async function followForms(part: Part): Promise<void> {
  const forms = await findForms(part);

  test.each(forms)("%s sends what its review shows", async (name) => {
    const obstacles: string[] = [];
    for (const user of await usersOf(ways[name]?.from ?? name)) {
      cleanup();
      beTerse();
      const dashboard = await openForm(name, user);
      const watch = watchCalls();
      await calm();
      const faults = await follow(name, dashboard, watch);
      if (!faults) {
        obstacles.push(`${user}: ${obstacle()}`);
        continue;
      }
      const isDone = watch.isPending !== undefined; // false if Forward led elsewhere, so that nothing was confirmed
      if (watch.figures.size || !isDone) faults.push(...(await followFigures(name, user)));
      expect(faults).toEqual([]);
      return;
    }
    expect.fail(`isn't brought to its review: ${obstacles.join("\n")}`);
  });
}
