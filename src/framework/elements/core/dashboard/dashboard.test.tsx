/*
 * Runs the dashboard with its screens against a simulated bank, and checks what a user would
 * notice: headings, the address, messages, the focus and the requests sent. Most tests open a
 * screen, act through its fields or through the dashboard's own methods, and then step through the
 * history. To fix the order of events, a test holds a response with `bank.hold`, acts while it's
 * pending, and calls the returned function to let it through. The tests share one browser page, so
 * the address and the business unit are reset around each.
 */
import { users } from "@sandbox/data/users";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { when } from "mobx";
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { askUser } from "@/base-models/questions";
import { FailedCall } from "@/base-models/request";
import { baseService, sessionExpired } from "@/base-models/service-base";
import { forgetComponent, locateComponent } from "@/framework/component";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { mainModel } from "@/framework/view-model/main-model";
import { bank, signIn, tell } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";
import { show } from "@/test/show";
import { chooseEntity } from "./chosen-entity";
import { createDashboard } from "./dashboard";
import Notices from "./notices/notices";

const form = "cheque-status-inquiry";
const number = () => screen.getByLabelText("Cheque Book Number");
const heading = (name: string) => screen.findByRole("heading", { level: 1, name });

/** Does what the browser does for Back and Forward. */
function returnTo(address: string): void {
  // The state is null, so this step doesn't look like one to a spare entry or to one ahead.
  // Whether it closes a window or the menu depends on the flag that covers.ts keeps in memory.
  // Passing the present address therefore imitates a Back that has used up a spare entry.
  history.replaceState(null, "", address);
  window.dispatchEvent(new PopStateEvent("popstate"));
}

/**
 * Leaving for the login form is recorded instead of done, as the test's page must stay. Clearing
 * the mock after each test forgets its calls but keeps this replacement.
 */
const assign = vi.spyOn(location, "assign").mockImplementation(() => {});
beforeEach(() => history.replaceState(null, "", "/home.html"));
afterEach(() => {
  assign.mockClear();
  // The business unit is also kept in the session's storage. Without this, a test that chooses one
  // would make the next start in it.
  chooseEntity("");
});

test("returning to a form, also from another module, shows it as the user left it", async () => {
  const dashboard = await open(form);
  await enter("Cheque Book Number", "527110");
  const address = location.search;
  dashboard.switchModule("loans");
  await heading("Loans");
  returnTo(address);
  await heading("Cheque Status Inquiry");
  expect(number()).toHaveValue("527110");
  // The form was opened from the home, so returning to it must also bring back its module, and not
  // leave the user in Loans.
  expect(dashboard.application).toBe("home");
});

test("a half-filled form keeps its entries if the user finishes another transaction in the meantime", async () => {
  const dashboard = await open(form);
  await enter("Cheque Book Number", "527110");
  await act(() => dashboard.loadComponent("cheque-book-request"));
  act(() => {
    dashboard.isConfirmScreenVisited = true;
  });
  // The first step back leaves the finished transaction for the home. The second reaches the form
  // that was opened before it, which wasn't finished and so still has its number.
  history.back();
  await heading("Dashboard");
  history.back();
  await heading("Cheque Status Inquiry");
  expect(number()).toHaveValue("527110");
});

test("a screen learns the parameters of the one from which the user has returned, and can't add members to the shared dashboard", async () => {
  const create = vi.spyOn((await locateComponent(form)).screen, "create");
  const dashboard = await open(form);
  // This is the very object that the screen received when it was created. It's checked again after
  // the return, so a screen can read `previousState` late, without being created anew.
  const given = create.mock.lastCall![0];
  expect(given.previousState).toBeUndefined();
  const address = location.search;
  await act(() => dashboard.loadNamed("cheque-book-request", { accountId: "100100004121" }));
  returnTo(address);
  await heading("Cheque Status Inquiry");
  expect(given.previousState).toEqual({ accountId: "100100004121" });
  // A screen gets a dashboard of its own in front of the shared one. A new member such as `note`
  // stays there, while a member that the shared one already has, such as `headerCaption`, is
  // written through to it.
  Object.assign(given.dashboard, { note: "mine", headerCaption: "Today" });
  expect(dashboard).not.toHaveProperty("note");
  expect(dashboard.headerCaption).toBe("Today");
});

test("Back closes the menu or a question, and leaves the screen as it is", async () => {
  const dashboard = await open(form);
  const { entry } = dashboard;
  dashboard.changeMenuState("open");
  // The open menu has caused a spare entry in the history, so this step uses that up and closes
  // the menu. The address and the entry stay the same.
  returnTo(location.search);
  expect(dashboard.menuOpen).toBe(false);
  expect(dashboard.entry).toBe(entry);

  const answer = askUser("Leave?", "Nothing is kept.", { yes: "Leave" });
  await screen.findByRole("dialog");
  returnTo(location.search);
  // Closing a question with Back counts as No. The promise must settle all the same, or the code
  // that asked would wait forever.
  expect(await answer).toBe(false);
  expect(dashboard.entry).toBe(entry);
});

test("Back asks before entries are lost, and goes back at once if there are none", async () => {
  const dashboard = await open(form);
  const { entry } = dashboard;
  dashboard.beforeBack = () => "Nothing is kept.";
  returnTo(location.search);
  await screen.findByRole("dialog");
  expect(screen.getByText("Nothing is kept.")).toBeVisible();
  // This Back meets the question that the first one has raised. It closes the question, which
  // means that the user stays.
  returnTo(location.search);
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  expect(dashboard.entry).toBe(entry);
  const go = vi.spyOn(history, "go").mockImplementation(() => {});
  dashboard.beforeBack = () => undefined;
  returnTo(location.search);
  // `goBack` adds a step while a spare entry is left in the history. One step, and not two, means
  // that this Back has already used it up.
  expect(go).toHaveBeenCalledWith(-1);
});

test("the browser asks before it closes a page with entries, also during their review, until they are sent", async () => {
  const dashboard = await open(form);
  // `dispatchEvent` returns false if a listener has prevented the default, which is how a page
  // makes the browser ask. The event must be cancelable, as otherwise preventing it has no effect.
  const isAsked = () => !window.dispatchEvent(new Event("beforeunload", { cancelable: true }));
  expect(isAsked()).toBe(false);
  dashboard.beforeBack = () => "Nothing is kept.";
  expect(isAsked()).toBe(true);
  // The last argument ties the new screen to the form's entry, as a review is tied to its form.
  // The entries typed there are still unsent, so the browser must go on asking.
  await act(() => dashboard.loadNamed("session-summary", { data: {} }, undefined, dashboard.entry!));
  expect(isAsked()).toBe(true);
  act(() => {
    dashboard.isConfirmScreenVisited = true;
  });
  expect(isAsked()).toBe(false);
});

test("neither Back nor the breadcrumb leads into a finished transaction, or to a screen that was lost by a reload", async () => {
  const dashboard = await open(form);
  const finished = location.search;
  dashboard.isConfirmScreenVisited = true;
  returnTo("?module=loans&page=anything&state=1");
  await heading("Dashboard");
  const ofLink = "?module=login&page=set-pin&state=77"; // a family that has no page of its own
  // The finished form, a state that the page doesn't remember, and a family without a page must
  // all end at the home. The address is rewritten too, so that a reload doesn't try the old one
  // again.
  for (const address of [finished, "?module=home&page=cheque-status-inquiry&state=77", ofLink]) {
    returnTo(address);
    await heading("Dashboard");
    expect(location.search).toBe("?module=home");
  }
  await act(() => dashboard.loadComponent(form));
  dashboard.isConfirmScreenVisited = true;
  await act(() => dashboard.loadComponent("session-summary"));
  expect(dashboard.breadcrumbs.map(({ label }) => label)).toEqual(["home", "session-summary"]);
  // The confirmation must stay out of the breadcrumb even after its flag has been reset. The
  // session summary was open before it and is opened again after it, but is listed once.
  await act(() => dashboard.loadComponent("confirm-screen", { transactionResponse: new FailedCall(400) }));
  dashboard.isConfirmScreenVisited = false; // as the links on the confirmation set it
  await act(() => dashboard.loadComponent("session-summary"));
  expect(dashboard.breadcrumbs.map(({ label }) => label)).toEqual(["home", "session-summary"]);
});

test("the user can return several screens at once, and at the home the breadcrumb starts again", async () => {
  // The step is recorded but not made, so the dashboard stays at the third screen while its
  // breadcrumb is used below.
  const go = vi.spyOn(history, "go").mockImplementation(() => {});
  const dashboard = await open(form);
  await act(() => dashboard.loadComponent("cheque-book-request"));
  await heading("Cheque Book Request");
  await act(() => dashboard.loadComponent("session-summary"));
  const [, first] = dashboard.breadcrumbs;
  expect(first?.title).toBe("Cheque Status Inquiry");
  await dashboard.returnTo(form);
  // From the session summary, the way leads over the cheque book request to the form. That's two
  // steps in the history, made in one go.
  expect(go).toHaveBeenCalledWith(-2);
  act(() => dashboard.onBreadCrumbChange(dashboard.breadcrumbs[0]!));
  expect(dashboard.breadcrumbs.map(({ label }) => label)).toEqual(["home"]);
});

test("the breadcrumb starts with the name of the home to which it leads", async () => {
  const dashboard = await open(form);
  // A function, as the links must be looked up anew after each change of screen.
  const first = () => within(screen.getByRole("navigation", { name: "Breadcrumb" })).getAllByRole("link")[0];
  expect(first()).toHaveTextContent("Dashboard");
  dashboard.switchModule("loans");
  await heading("Loans");
  await act(() => dashboard.loadComponent(form));
  expect(first()).toHaveTextContent("Loans");
  dashboard.isConfirmScreenVisited = true;
  await act(() => dashboard.loadComponent("session-summary"));
  expect(first()).toHaveTextContent("Loans");
});

test("the breadcrumb shows each screen once, however often the user went back and forth", async () => {
  const dashboard = await open(form);
  // Each row names the screen to open, its title, and the links expected after the home's. Opening
  // the form again in the second row removes its earlier link, as it's now the present screen. In
  // the third, it comes after the cheque book request because it was visited last.
  for (const [name, title, way] of [
    ["cheque-book-request", "Cheque Book Request", ["Cheque Status Inquiry"]],
    [form, "Cheque Status Inquiry", ["Cheque Book Request"]],
    ["session-summary", "Session Summary", ["Cheque Book Request", "Cheque Status Inquiry"]],
  ] as const) {
    await act(() => dashboard.loadComponent(name));
    await heading(title);
    const links = within(screen.getByRole("navigation", { name: "Breadcrumb" })).getAllByRole("link");
    expect(links.slice(1).map(({ textContent }) => textContent)).toEqual(way);
  }
});

test("a screen that doesn't exist yet says so, and offers a way back to the dashboard", async () => {
  await open("trends-of-tomorrow");
  await heading("Not Yet Available");
  await press("Back to Dashboard");
  await heading("Dashboard");
});

test("a module's page that can't be read can be tried again", async () => {
  const dashboard = await open(form);
  // The failure applies to one request. The one that "Try again" sends gets the normal answer.
  bank.fail("GET dashboards/modules");
  dashboard.switchModule("loans");
  await press("Try again");
  await heading("Loans");
});

test("the widgets of a page share their requests, and a slow or failed one doesn't delay the others", async () => {
  const dashboard = await open(form);
  // One response is held and another is refused, so whatever appears before the release can depend
  // on neither of them.
  const release = bank.hold("GET accounts");
  bank.fail("GET accounts/loan?status=CLOSED", 503);
  act(() => dashboard.switchModule("loans"));
  await waitFor(() => expect(screen.getAllByText("Current Outstanding")).toHaveLength(2));
  expect(await screen.findByText("Select Account")).toBeVisible();
  // Two widgets show the outstanding amount of active loans, but the bank has been asked once.
  expect(bank.sent("GET accounts/loan?status=ACTIVE")).toHaveLength(1);
  release();
  expect((await screen.findAllByText("Installment"))[0]).toBeVisible();
});

test("a customer's home requests the accounts while its layout is loading, and doesn't request them again", async () => {
  const release = bank.hold("GET dashboards/modules?class=MODULE&value=home");
  await open("");
  await waitFor(() => expect(bank.sent("GET accounts")).not.toHaveLength(0));
  // The count is taken while the layout is still held, so no widget can have caused these
  // requests. If it's the same at the end, the widgets have used the responses that were requested
  // early.
  const count = bank.sent("GET accounts").length;
  release();
  expect(await screen.findByText("My Accounts")).toBeVisible();
  expect((await screen.findAllByText(/₹/))[0]).toBeVisible();
  expect(bank.sent("GET accounts")).toHaveLength(count);
});

test("the widgets below a home's first ones appear once these have loaded", async () => {
  const release = bank.hold("GET accounts");
  await open("");
  expect(await screen.findByText("My Accounts")).toBeVisible();
  // The accounts' widget is already in place but has no data yet. Those further down wait for it,
  // so that they don't appear below a part of the page that is still growing.
  expect(screen.queryByText("My Bills")).toBeNull();
  release();
  expect(await screen.findByText("My Bills")).toBeVisible();
});

test("users are told if their passwords expire soon, and must first replace a password that the bank has issued", async () => {
  const { notices } = await open("", { as: "clerk" });
  expect(notices.map(({ kind }) => kind)).toEqual(["pwd-expiry-alert", "txn-pwd-expiry-alert"]);
  cleanup();
  const clerk = users.find(({ userName }) => userName === "clerk")!;
  // Without this date, the transaction password counts as expired, and the notice changes from a
  // warning. Without `passwordSince`, which is cleared below, the user gets the form for a new
  // password, with neither menu nor notices.
  clerk.tpinSince = undefined;
  expect((await open("", { as: "clerk" })).notices.at(-1)?.kind).toBe("txn-pwd-expired");
  cleanup();
  clerk.passwordSince = undefined;
  const dashboard = await open("", { as: "clerk" });
  expect(await screen.findByLabelText("Re-enter Password")).toBeVisible();
  expect([dashboard.menuNavigationAvailable, dashboard.notices.length]).toEqual([false, 0]);
});

test("after following one notice to its screen, the user sees the next one only at home", async () => {
  const dashboard = await open("", { as: "clerk" });
  show(<Notices dashboard={dashboard} />, dashboard);
  await press("Change Password.");
  await screen.findByLabelText("Current Password");
  expect(screen.queryByRole("dialog")).not.toBeInTheDocument();
  act(() => dashboard.switchModule());
  expect(await screen.findByRole("dialog")).toHaveTextContent("Your Transaction password is about to expire");
});

test("a notice waits until the user has chosen from an open list, and doesn't take the key press", async () => {
  const dashboard = await open("", { as: "clerk" });
  // Takes all notices out of the list and keeps the first. Nothing can then appear until the test
  // puts it back while the options are open.
  const [notice] = dashboard.notices.splice(0);
  const options = ["A", "B"].map((value) => ({ value, label: value }));
  const onChange = vi.fn();
  const shown = (
    <>
      <SelectField label="Letter" options={options} value="" onChange={onChange} />
      <Notices dashboard={dashboard} />
    </>
  );
  show(shown, dashboard);
  await userEvent.click(screen.getByRole("combobox", { name: "Letter" }));
  await userEvent.keyboard("{ArrowDown}");
  act(() => void dashboard.notices.push(notice!));
  // Enter must choose the highlighted option. If the notice had opened at once, it would have
  // taken the focus and with it this key press.
  await userEvent.keyboard("{Enter}");
  expect(onChange).toHaveBeenCalledOnce();
  expect(await screen.findByRole("dialog")).toBeVisible();
});

test("a pressed button is marked while the next screen is loading, and no longer if that fails", async () => {
  await open("service-requests-base-main");
  const list = "GET servicerequest";
  const way = await screen.findByRole("button", { name: "Track Service Requests" });
  const release = bank.hold(list);
  await press("Track Service Requests");
  expect(way).toHaveAttribute("data-pressed");
  // Set while the request is held, so that the button is first seen marked, and the failure then
  // arrives with the release.
  bank.fail(list);
  release();
  await waitFor(() => expect(way).not.toHaveAttribute("data-pressed"));
});

test("after a change of the business unit, requests are made for the new one, and Back doesn't lead to the old one's screens", async () => {
  const dashboard = await open(form, { as: "adminmaker" });
  const before = location.search;
  await act(() => dashboard.resetLayout("QUMA_SG"));
  await heading("Dashboard");
  expect(bank.calls.findLast(({ address }) => address === "GET me")?.headers.get("x-target-unit")).toBe("QUMA_SG");
  returnTo(before);
  await heading("Dashboard");

  // After a reload, the business unit is the same.
  cleanup();
  // Clears the value in memory but not the one in the session's storage, just as a reload does.
  // `chooseEntity("")` would remove both, and nothing would be left to restore.
  configuration.currentEntity = "";
  await open("", { as: "adminmaker" });
  expect(bank.calls.findLast(({ address }) => address === "GET me")?.headers.get("x-target-unit")).toBe("QUMA_SG");
});

test("choosing another business unit asks before it discards a form, and a screen that is opened in the meantime stays", async () => {
  const dashboard = await open("transaction-group-create", { as: "adminmaker" });
  await enter("Group Code", "NIGHT");
  // Not awaited here, as the promise settles only after the question has been answered below.
  const given = dashboard.resetLayout("QUMA_SG");
  await press("No");
  await given;
  expect(screen.getByRole("textbox", { name: "Group Code" })).toHaveValue("NIGHT");
  // Stops the change of the unit while it reads who the user is. The session summary is opened in
  // that gap, and the change must not replace it with the home when it goes on.
  const release = bank.hold("GET me");
  const chosen = dashboard.resetLayout("QUMA_SG");
  await press("Yes");
  const opened = dashboard.loadNamed("session-summary");
  release();
  await act(() => Promise.all([chosen, opened]));
  await heading("Session Summary");
});

// `leadToLogin` passes on the bank's message for 403, 419 and 420, but not for 401. So 401 leads
// to the login form without a reason, and 419 with the bank's text.
test.each([
  [401, undefined],
  [419, "The bank can't respond right now."],
])("a user who isn't signed in (%i) is led to the login form, with the bank's reason if there is one", async (status, reason) => {
  const dashboard = await open(form);
  bank.fail("GET me", status);
  await act(() => dashboard.resetLayout("QUMA_SG"));
  expect(assign).toHaveBeenCalledWith(expect.stringContaining("/index.html?module=login"));
  expect(sessionStorage.getItem("sign-in-reason") ?? undefined).toBe(reason);
});

/** The address of the form that was filled in. */
let filledInAt = "";

/** Fills in the form that stops a cheque, and opens its review. */
async function stopCheque() {
  const dashboard = await open("cheque-stop-unblock");
  await choose("Select Account Number", "4121");
  await enter("Cheque Number", "412110");
  await enter("Specify Reason", "Lost");
  // Noted before the review opens, as that has an address of its own. A test can return to the
  // form by it later.
  filledInAt = location.search;
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  return dashboard;
}
const order = "PATCH accounts/demandDeposit/100100004121/issuedCheques";

test("a late response doesn't disturb the next form, but shows a message there", async () => {
  const release = bank.hold(order);
  const dashboard = await stopCheque();
  const finished = location.search;
  await press("Proceed");
  await act(() => dashboard.loadComponent(form));
  await enter("Cheque Book Number", "527110");
  release();
  expect(await screen.findByRole("status")).toHaveTextContent(/Stop.*Cheque.*Reference Number: \d+/);
  expect(number()).toHaveValue("527110");
  // The address is that of the review. Its request has gone through in the meantime, so returning
  // must not offer to send it again.
  returnTo(finished);
  await heading("Dashboard");
});

test("going back while a request is pending keeps the form as it was, and sending the same again asks first", async () => {
  const release = bank.hold(order);
  await stopCheque();
  await press("Proceed");
  history.back();
  await heading("Stop Cheque");
  release();
  expect(await screen.findByRole("status")).toHaveTextContent(/Stop.*Cheque.*Reference Number: \d+/);
  await press("Review");
  await press("Proceed");
  // The form still holds what was sent, so reviewing it again leads to an identical request. The
  // page asks because the first one succeeded although its confirmation was never shown.
  expect(await screen.findByRole("dialog", { name: "Send Again?" })).toHaveTextContent("Your last request went through.");
  await press("No");
  history.back();
  await heading("Stop Cheque");
  expect(screen.getByLabelText("Cheque Number")).toHaveValue("412110");
  expect(bank.sent(order)).toHaveLength(1);
});

test("if the user opens another screen just before the outcome is shown, a message there contains it", async () => {
  const dashboard = await stopCheque();
  const release = bank.hold(order);
  await press("Proceed");
  // `when` runs its effect once, as soon as the condition holds. It's set after the review has
  // opened, so `opening` here means the loading of the outcome, and the profile is opened in the
  // middle of that.
  when(
    () => dashboard.opening,
    () => void dashboard.loadComponent("profile"),
  );
  release();
  expect(await screen.findByRole("status")).toHaveTextContent(/Stop.*Cheque.*Reference Number: \d+/);
  await heading("My Profile");
});

// While the outcome is still loading, Back reaches the form, which can be sent again after a
// question. Once the outcome is on show, the transaction is finished, and Back leads to the home.
// In both cases the user must still learn the reference number.
test.each([
  ["about to show", "opening", "Stop Cheque"],
  ["shown, and not read yet", "isConfirmScreenVisited", "Dashboard"],
] as const)("going back when the outcome is %s shows it as a message, and sends nothing twice unasked", async (_, moment, place) => {
  const dashboard = await stopCheque();
  const release = bank.hold(order);
  await press("Proceed");
  when(
    () => dashboard[moment],
    () => returnTo(filledInAt),
  );
  release();
  expect(await screen.findByRole("status")).toHaveTextContent(/Stop.*Cheque.*Reference Number: \d+/);
  await heading(place);
  if (place === "Dashboard") return;
  await press("Review");
  await press("Proceed");
  expect(await screen.findByRole("dialog", { name: "Send Again?" })).toBeVisible();
  expect(bank.sent(order)).toHaveLength(1);
});

test("a review isn't opened if the confirmation can't be loaded; after sending, a message says that the bank has the request", async () => {
  const dashboard = await open(form);
  const registry = await import("@/framework/registry");
  // Kept before the spy replaces it, so that the spy can hand every other component to the real
  // function instead of calling itself.
  const { layerOf } = registry;
  const lost = () => Promise.reject(new TypeError("Failed to fetch"));
  const load = vi.spyOn(registry, "layerOf").mockImplementation((entry) => (entry.name === "confirm-screen" ? lost : layerOf(entry)));
  onTestFinished(() => {
    load.mockRestore();
    forgetComponent("confirm-screen"); // removes the remembered failure
  });
  vi.spyOn(console, "error").mockImplementation(() => {});
  // An earlier test may have loaded the confirmation already. It must be forgotten, or the failing
  // loader would never be asked.
  forgetComponent("confirm-screen");
  // The review needs the confirmation after sending, so it's refused beforehand, while nothing has
  // been sent and the form can stay. If the confirmation fails later, the message must not suggest
  // that the request was lost.
  await act(() => dashboard.loadNamed("review-cheque-stop-unblock"));
  expect(screen.getByRole("alert")).toHaveTextContent("We couldn't load this.");
  expect(number()).toBeVisible();
  await act(() => dashboard.loadNamed("confirm-screen"));
  expect(screen.getByRole("alert")).toHaveTextContent("We received your request");
});

test("a refusal leaves the focus where it was, and its message closes when the user opens another screen", async () => {
  bank.fail(order, 400, "The cheque is paid.");
  const dashboard = await stopCheque();
  await press("Proceed");
  await screen.findByText("The cheque is paid.");
  // The button can lose the focus while the request is running. After the refusal, keyboard users
  // must be able to go on from the same place.
  await waitFor(() => expect(screen.getByRole("button", { name: "Proceed" })).toHaveFocus());
  await act(() => dashboard.loadComponent(form));
  expect(screen.queryByText("The cheque is paid.")).toBeNull();
});

test("a question that follows another has new buttons, so a second press on Yes doesn't answer it", async () => {
  await open(form);
  const answers = [askUser("Pay the first bill?", "It may be paid."), askUser("Pay the second bill?", "It may be paid.")];
  const yes = await screen.findByRole("button", { name: "Yes" });
  await press("Yes");
  expect(await answers[0]).toBe(true);
  expect(await screen.findByRole("dialog", { name: "Pay the second bill?" })).toBeVisible();
  // `Content` uses the question's id as the key, so the next question gets new elements. If the
  // button were reused, the second click of a double click would pay the second bill. The focus
  // starts on No for the same reason.
  expect(yes).not.toBeInTheDocument();
  await waitFor(() => expect(screen.getByRole("button", { name: "No" })).toHaveFocus());
});

test("leaving a screen answers its questions with No", async () => {
  const dashboard = await open(form);
  const address = location.search;
  const ask = async () => {
    const answer = askUser("Close the Deposit", "The penal interest applies.");
    await screen.findByRole("dialog", { name: "Close the Deposit" });
    // Wrapped in an object, as an async function that returns a promise waits for it. The answer
    // only comes once the screen has been left, so `ask` would never finish.
    return { answer };
  };
  const first = await ask();
  await act(() => dashboard.loadComponent("cheque-book-request"));
  expect(await first.answer).toBe(false);
  const second = await ask();
  returnTo(address);
  expect(await second.answer).toBe(false);
});

test("a request whose response was lost is sent again only if the user agrees", async () => {
  await open(form);
  const { fetch } = globalThis;
  // Lets the request reach the bank and then fails as a broken connection does. The page can't
  // tell whether the bank has carried it out, which is why it must ask before sending it again.
  const lost = vi.fn(async (...call: Parameters<typeof fetch>) => {
    await fetch(...call);
    throw new TypeError();
  });
  const save = () => baseService.add({ url: "feedback", data: "{}" }).catch(() => {});
  vi.stubGlobal("fetch", lost);
  await save();
  vi.stubGlobal("fetch", fetch);
  // Not awaited, as it waits for the answer. No sends nothing and also doesn't settle the matter,
  // so the next attempt asks again.
  save();
  await press("No");
  save();
  await screen.findByRole("dialog", { name: "Send Again?" });
  expect(bank.sent("POST feedback")).toHaveLength(1);
  await press("Yes");
  await waitFor(() => expect(bank.sent("POST feedback")).toHaveLength(2));
});

test("if the user opens another screen while a payment is pending, the next payment asks first", async () => {
  const dashboard = await open(form);
  const release = bank.hold("PATCH payments/1");
  const pay = (id: string) => baseService.patch({ url: "payments/{id}" }, { id }).catch(() => {});
  const first = pay("1");
  // Goes through without a question although the first payment is still pending, as the screen
  // hasn't changed.
  await pay("2"); // requests that one screen sends at the same time belong together
  await act(() => dashboard.loadComponent("cheque-book-request"));
  const next = pay("3");
  await screen.findByRole("dialog", { name: "Send Again?" });
  await press("No");
  await next;
  release();
  await first;
  // The first payment has now been answered, so nothing is uncertain and this one is sent unasked.
  // The third was declined and never reached the bank, hence the 0 in the counts below.
  await pay("4");
  expect([1, 2, 3, 4].map((id) => bank.sent(`PATCH payments/${id}`).length)).toEqual([1, 1, 0, 1]);
});

test("if the bank can't say who the user is, the page says that the service is down", async () => {
  const dashboard = await open(form, { as: "adminmaker" }); // may work in this business unit, so that nothing else is refused
  bank.fail("GET me", 503);
  await act(() => dashboard.resetLayout("QUMA_SG"));
  await waitFor(() => expect(screen.getByText("Service Downtime.")).toBeVisible());
  // A status of 503 says nothing about the session, so the user must not be made to sign in again.
  expect(assign).not.toHaveBeenCalled();
});

test.each(["me", "bankConfiguration"])("an empty response to the request for %s also shows that the service is down", async (address) => {
  const dashboard = await open(form, { as: "adminmaker" });
  const { fetch } = window;
  // The empty object arrives with status 200, so the call itself succeeds. The page must notice
  // that the content is missing. Other addresses go to the `fetch` that was in place before.
  vi.stubGlobal("fetch", (...call: Parameters<typeof fetch>) =>
    String(call[0]).endsWith(`/${address}`) ? Promise.resolve(Response.json({})) : fetch(...call),
  );
  await act(() => dashboard.resetLayout("QUMA_SG"));
  expect(await screen.findByText("Service Downtime.")).toBeVisible();
});

test("pressing the bank's name before the user is known leads to the home all the same", async () => {
  signIn("retail");
  const dashboard = createDashboard(mainModel);
  const beginning = dashboard.begin();
  // Pressed while `begin` is still running, so the role isn't known yet. The press must neither
  // break the start nor make the session count as expired.
  dashboard.switchModule(dashboard.currentRole);
  await beginning;
  await when(() => !!dashboard.layout);
  expect(sessionExpired.get()).toBe(false);
});

test("pressing the bank's name reloads the page if the bank couldn't say who the user is", async () => {
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {});
  signIn("retail");
  bank.fail("GET me", 503);
  const dashboard = createDashboard(mainModel);
  await dashboard.begin();
  dashboard.switchModule(dashboard.currentRole);
  expect(reload).toHaveBeenCalledOnce();
});

// Both answers are set up before the home is opened, as it requests its layout at once. An empty
// design and a missing one (404) must look the same to the user, and neither may appear as an
// error.
test.each([
  ["nothing placed", () => tell("GET dashboards/modules", () => ({ dashboardDTO: {} }))],
  ["no design", () => bank.fail("GET dashboards/modules", 404)],
])("a home for which the bank has %s shows the default widgets", async (_, begin) => {
  begin();
  await open("", { as: "maker" });
  expect(await screen.findByRole("radio", { name: "Financial" })).toBeVisible();
});
