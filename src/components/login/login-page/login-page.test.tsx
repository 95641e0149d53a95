/*
 * Tests the login page against a simulated bank, mostly through the rendered page: visit draws it
 * at an address, logIn fills in the form, and the spy left records where the browser would have
 * gone. Where a test needs the promise of a request, filledIn supplies a view model to call
 * directly. Tests that inspect, delay or replace requests stub the global fetch after visit and
 * pass the rest on to the one that was there. bank.codes[0] is read just before typing, as it
 * holds a captcha's text at one time and a sent code at another.
 */
import { MantineProvider } from "@mantine/core";
import { act, cleanup, fireEvent, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { beforeAll, expect, it, onTestFinished, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { digisign } from "@/base-models/digisign";
import { handoff, saveHandoff } from "@/base-models/page";
import { failAtEnd } from "@/base-models/service/leaving";
import { leavePage } from "@/base-models/service-base";
import { currentLogin } from "@/base-models/session/current-login";
import { locateComponent } from "@/framework/component";
import { chooseEntity, restoreEntity } from "@/framework/elements/core/dashboard/chosen-entity";
import { createDashboard, type DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { PublicShell } from "@/framework/elements/core/shell/public-shell";
import { signInAgain } from "@/framework/session/sign-in-again";
import { signedOut } from "@/framework/session/sign-out";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, loseAnswer, signIn } from "@/test/bank";
import { press, type } from "@/test/open";
import { signInForm } from "../sign-in/view-model";

beforeAll(async () => {
  // Loads in advance what the page loads on demand, as that takes long if the sources have to be compiled first.
  await Promise.all([import("../sign-in/code-step"), import("@/framework/elements/api/access/captcha-field")]);
  await Promise.all(["login-form-web", "digisign-user-login", "info", "login-page"].map((name) => locateComponent(name)));
});

/**
 * Keeps the test page from navigating, so that a successful login shows up as a call with the
 * target address. visit clears the calls, so checks that follow it don't see those of an earlier
 * login.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});

/** Opens the login page, as a visitor or as a user who is still logged in. */
async function visit(address = "?module=login", as?: string): Promise<DashboardModel> {
  // Without this, a second visit would leave two forms in the document and the queries by role and
  // label would fail on the duplicates. With it, calling visit again within a test acts as a
  // reload.
  cleanup();
  left.mockClear();
  history.replaceState(null, "", `/index.html${address}`);
  signIn(as);
  publicModel.init();
  const dashboard = createDashboard(publicModel);
  render(
    <MantineProvider env="test">
      <PublicShell dashboard={dashboard} />
    </MantineProvider>,
  );
  await act(() => dashboard.begin());
  // The page counts as ready once its main button is there: LOGIN on the form, Okay on the page
  // for a digital signature.
  await screen.findByRole("button", { name: /LOGIN|Okay/ });
  return dashboard;
}

const password = () => screen.findByLabelText("Password");
const alert = (text: string) => waitFor(() => expect(screen.getByRole("alert")).toHaveTextContent(text));

async function logIn(user: string, typed = "Sandbox@1"): Promise<void> {
  const userId = screen.getByLabelText<HTMLInputElement>("User ID");
  // A user ID that came with a digital signature is read-only. It stays as it is, and the user
  // argument is then ignored.
  if (!userId.readOnly) {
    await userEvent.clear(userId);
    await userEvent.type(userId, user);
  }
  await userEvent.type(await password(), typed);
  await press("LOGIN");
}

const readCaptcha = async () => {
  // The image has to be there before the code is read. Until then bank.codes[0] can be absent or
  // belong to an earlier request.
  await screen.findByAltText("Image Captcha");
  await type("Enter Captcha", bank.codes[0]!.code);
};

/** Returns the headers and the form of each login request. */
const logins = (fetched: typeof fetch) =>
  vi
    .mocked(fetched)
    .mock.calls.filter(([address]) => `${address}`.endsWith("j_security_check"))
    .map(([, init]) => ({ headers: init!.headers as Record<string, string>, form: `${init!.body}` }));

// Goes through four refusals and successes in a row: wrong password, wrong captcha, then both
// right, then a wrong and a right code. The password is typed anew after each refusal, as the form
// doesn't keep it.
it("logs a customer in with a captcha and a code, after a wrong attempt at each", async () => {
  await visit("?module=login&redirect_url=module%3Ddemand-deposits");
  const fetched = vi.fn(fetch);
  vi.stubGlobal("fetch", fetched);
  await logIn("careful", "guess");
  await alert("Invalid Username and/or Password");
  await userEvent.type(await password(), "Sandbox@1");
  await screen.findByAltText("Image Captcha");
  await type("Enter Captcha", "?");
  await press("LOGIN");
  await alert("Invalid Captcha");
  await userEvent.type(await password(), "Sandbox@1");
  await readCaptcha();
  await press("LOGIN");

  await screen.findByText(/OTP has been sent/);
  // Typed without clicking a field or pressing a button, so this also checks that the code step
  // takes the focus and submits a complete code by itself.
  await userEvent.keyboard("000000");
  await alert("The OTP entered is invalid");
  await userEvent.keyboard(bank.codes[0]!.code);
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html?module=demand-deposits"));
  // The first request goes out before any captcha is demanded, hence the empty Captcha-param.
  expect(logins(fetched)[0]!.headers).toMatchObject({ usertype: "", "Epi-param": "N", "Captcha-param": "" });
  // Covers each login request of the test, so neither the wrong password nor the right one may
  // appear in a form as typed.
  expect(logins(fetched).map(({ form }) => form)).not.toContainEqual(expect.stringMatching(/Sandbox|guess/));
});

it("asks for a captcha until a login succeeds, even after a reload or a wrong code", async () => {
  await visit();
  await logIn("careful", "guess");
  await alert("Invalid Username and/or Password");
  // Stands for the reload: the captcha is expected at once, before another attempt fails.
  await visit();
  await readCaptcha();
  await logIn("careful");
  await screen.findByText(/OTP has been sent/);
  await userEvent.keyboard("000000");
  await alert("The OTP entered is invalid");
  await press("Cancel");
  // The right password alone doesn't lift the demand. After the wrong code and Cancel the captcha
  // is back, and it is gone only on the visit that follows the completed login.
  await readCaptcha();
  await logIn("careful");
  await screen.findByText(/OTP has been sent/);
  await userEvent.keyboard(bank.codes[0]!.code);
  await waitFor(() => expect(left).toHaveBeenCalled());
  await visit();
  expect(screen.queryByLabelText("Enter Captcha")).toBeNull();
});

it.each([
  [
    "that the bank explains",
    () => Response.json({ message: { detail: "Closed for the night." } }, { status: 500 }),
    "Closed for the night.",
  ],
  ["that the bank doesn't explain", () => new Response("<html>", { status: 502 }), "Internal Server Error"],
])("an outage %s isn't reported as a wrong password", async (_, answer, text) => {
  await visit();
  // Kept before the stub replaces it, so that requests other than the login still reach the
  // simulated bank.
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async (...call: Parameters<typeof fetch>) =>
    `${call[0]}`.endsWith("j_security_check") ? answer() : fetch(...call),
  );
  await logIn("retail");
  await alert(text);
  // An outage says nothing about the password, so it mustn't bring up the captcha as a failed
  // attempt does.
  expect(screen.queryByAltText("Image Captcha")).toBeNull();
});

/**
 * Makes a view model with no form on the screen, so that a test can await, interrupt or repeat
 * submit. The dashboard is an empty object, which suits only paths that need nothing from it.
 */
function filledIn(username: string) {
  const widget = { username: "", digisignFlag: false, landingModule: "", landingComponent: "" };
  const form = signInForm({ name: "login-form", params: {}, rootModel: widget, dashboard: {} as DashboardModel });
  return Object.assign(form, { username, password: "Sandbox@1" });
}

it("going back to the user ID cancels the request for another code", async () => {
  await visit();
  const form = filledIn("careful");
  await form.submit();
  expect(form.challenge).not.toBeNull();
  // Not awaited, so that the request is still under way when startAgain cancels it. Cancelling
  // makes the promise reject with statusText "abort" instead of resolving.
  const sent = form.resend();
  form.startAgain();
  await expect(sent).rejects.toMatchObject({ statusText: "abort" });
  expect(form.challenge).toBeNull();
});

it("goes back to user ID and password if the bank no longer expects the code", async () => {
  await visit();
  const form = filledIn("careful");
  await form.submit();
  loseAnswer("POST /pern/j_security_check");
  // Both rounds send the same code. The answer to the first is lost, which leaves the challenge
  // open for another try; the second is refused for its reference number, and that ends the
  // challenge.
  for (const message of ["Please Check your Internet Connection", "Invalid Reference Number."]) {
    expect(form.challenge).not.toBeNull();
    form.code = bank.codes[0]!.code;
    await form.submit();
    expect(form.message).toBe(message);
  }
  expect(form.challenge).toBeNull();
  form.password = "Sandbox@1";
  await form.submit();
  form.code = bank.codes[0]!.code;
  // Not awaited: success is seen by the call to left, as in the tests that use the page.
  form.submit();
  await waitFor(() => expect(left).toHaveBeenCalled());
});

// In the second row only the query of the full address survives: the foreign host is dropped and
// module=loans opens under /home.html. A request for the login page itself, which would lead in a
// circle, and an empty one both end at plain /home.html.
it.each([
  ["module%3Dloans%26view%3Dall", "/home.html?module=loans&view=all"],
  ["https%3A%2F%2Fevil.example%2Fhome.html%3Fmodule%3Dloans", "/home.html?module=loans"],
  ["module%3Dlogin", "/home.html"],
  ["", "/home.html"],
])("after the login, always opens one of the app's own pages: %s", async (wanted, page) => {
  await visit(`?module=login&redirect_url=${wanted}`);
  await logIn("retail");
  await waitFor(() => expect(left).toHaveBeenCalledWith(page));
});

it("after the login, opens the component that the previous screen has named", async () => {
  const dashboard = await visit();
  const landing = { landingModule: "accounts", landingComponent: "account-snapshot" };
  await act(() => dashboard.loadComponent("login-page", landing, { allowSnapshot: true }));
  // LOGIN was already there before the change of component, so Cancel is what shows that the new
  // page has been drawn.
  await screen.findByRole("button", { name: "Cancel" });
  await logIn("retail");
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html?homeModule=accounts&homeComponent=account-snapshot"));
  // The model of the opening screen isn't part of the address. It has to reach the next page
  // through the handoff, while the landing names become homeModule and homeComponent.
  expect(handoff()).toEqual({ allowSnapshot: true });
  saveHandoff();
});

it("still opens the requested page after a look at the security tips", async () => {
  await visit("?module=login&redirect_url=module%3Dloans");
  await press("Security Tips");
  await screen.findByText("Avoid Phishing Frauds");
  // This leads back to a newly drawn form, so the requested page has to outlive the first one.
  await press("Brimora Bank");
  await screen.findByLabelText("User ID");
  await logIn("retail");
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html?module=loans"));
});

// Code 1 has no text of its own and gets the general one for wrong credentials.
it.each([
  ["TLV-10", "Your password has expired."],
  ["TLV-5", "Your account is locked."],
  ["1", "Invalid Username and/or Password"],
])("says why an access manager has sent the user back: %s", async (code, text) => {
  await visit(`?module=adminlogin&p_error_code=${code}`);
  await alert(text);
});

it("leads a customer who is locked out to the page for unlocking the user ID", async () => {
  await visit("?p_error_code=TLV-5");
  // Searched within the alert, so that a similar button elsewhere on the page can't satisfy the
  // test.
  await userEvent.click(await within(await screen.findByRole("alert")).findByRole("button", { name: "Unlock User ID" }));
  expect(await screen.findByRole("heading", { name: "Unlock User Id" })).toBeVisible();
});

it("says only once why a session has ended", async () => {
  signInAgain("You have logged in elsewhere.");
  await visit();
  expect(screen.getByRole("status")).toHaveTextContent("You have logged in elsewhere.");
  // The first visit has used up the reason, so a reload no longer shows it.
  await visit();
  expect(screen.queryByRole("status")).toBeNull();
});

// With salt held, the user leaves before the login request goes out, so there is no session to
// end. With the login request itself held and its signal removed, the bank still logs retail in,
// and a DELETE session has to follow.
it.each([
  ["salt", "", []],
  ["j_security_check", ", even if the phone can't abort the request", ["DELETE session"]],
])("doesn't log in a user who has left the form before the response to %s%s", async (held, byPhone, ended) => {
  await visit();
  const { fetch } = globalThis;
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  const fetched = vi.fn(async (...[address, call]: Parameters<typeof fetch>) => {
    // Holds back every request to this address until release. The later login as saver passes
    // straight through, as the promise is resolved by then.
    if (`${address}`.endsWith(held)) await released;
    return fetch(address, byPhone ? { ...call, signal: null } : call);
  });
  vi.stubGlobal("fetch", fetched);
  await logIn("retail");
  await waitFor(() => expect(fetched).toHaveBeenCalledWith(expect.stringMatching(`${held}$`), expect.anything()));
  // Login requests so far: 0 while salt is held, 1 while the login itself is. Cutting them off
  // below leaves just saver in both rows, which proves that retail isn't sent late.
  const before = logins(fetched).length;
  await press("Forgot User ID");
  await screen.findByRole("button", { name: "Cancel" });
  release();
  await press("Brimora Bank");
  await screen.findByLabelText("User ID");
  // Lets the clean-up of the cancelled login finish, so that its request is in bank.calls before
  // they are read.
  await currentLogin.sent;
  expect(bank.calls.map(({ address }) => address).filter((address) => address === "DELETE session")).toEqual(ended);
  await logIn("saver");
  await waitFor(() => expect(left).toHaveBeenCalled());
  // Once, not twice: the answer for retail, arriving after the user has left the form, mustn't
  // open the home page.
  expect(left).toHaveBeenCalledOnce();
  expect(
    logins(fetched)
      .slice(before)
      .map(({ form }) => new URLSearchParams(form).get("j_username")),
  ).toEqual(["saver"]);
});

// The number says how many questions to /me are answered before the browser takes the login's
// response. With 0 the first answer already shows the session; with 1 the first still shows the
// old state, so the page has to ask again to notice it.
it.each([
  ["before the bank is first asked who is logged in", 0],
  ["only after the bank was first asked who is logged in", 1],
])("ends the session of a cancelled login if the browser has accepted its response %s", async (_, after) => {
  await visit();
  await currentLogin.sent;
  const { fetch } = globalThis;
  let take: (() => Promise<unknown>) | undefined;
  let asked = 0;
  vi.stubGlobal("fetch", async (...[address, call]: Parameters<typeof fetch>) => {
    if (`${address}`.endsWith("j_security_check")) {
      // Carries out the login at the bank without the signal, at a moment that the test chooses,
      // while the page sees only a request that fails.
      take = () => fetch(address, { ...call, signal: null });
      return failAtEnd(call!.signal!);
    }
    const isQuestion = take && `${address}`.endsWith("/me");
    // Runs just before the question is passed on, so this answer is the first that can know of the
    // new session.
    if (isQuestion && asked === after) await take!();
    const answer = await fetch(address, call);
    if (isQuestion) asked++;
    return answer;
  });
  const login = filledIn("retail").submit();
  await waitFor(() => expect(take).toBeDefined());
  leavePage();
  await expect(login).rejects.toMatchObject({ statusText: "abort" });
  await currentLogin.sent;
  expect(bank.calls.at(-1)!.address).toBe("DELETE session");
});

/** Simulates other windows of the browser that have taken these locks. */
function elsewhere(...names: string[]): void {
  const held = names.map((name) => ({ name }));
  // request runs the callback at once if it is the second argument. If options stand there
  // instead, nothing runs and the call resolves to false.
  const locks = { query: async () => ({ held }), request: async (_: string, run: object) => run instanceof Function && run() };
  // configurable is what allows the clean-up below to delete the property again; otherwise the
  // simulated locks would stay for the tests that follow.
  Object.defineProperty(navigator, "locks", { value: locks, configurable: true });
  onTestFinished(() => void Reflect.deleteProperty(navigator, "locks"));
}

// For saver the pending request is aborted, so the bank never replaces retail's session. For
// retail it is left to finish, since the same user's other window can go on with the new session.
// Neither case may send DELETE session, which would log that window out.
it.each([
  ["saver", "keeps their session", true],
  ["retail", "gets the new session, as the bank has ended the other one", false],
])("if %s cancels a login while retail is logged in in another window, retail %s", async (user, _, isEnded) => {
  await visit("?module=login", "retail");
  elsewhere("session-shown retail");
  const { fetch } = globalThis;
  let sent: AbortSignal | undefined;
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  vi.stubGlobal("fetch", async (...[address, call]: Parameters<typeof fetch>) => {
    if (`${address}`.endsWith("j_security_check")) {
      sent = call!.signal!;
      await released;
      // An aborted request stops here and doesn't reach the bank; one that wasn't aborted
      // continues after release.
      sent.throwIfAborted();
    }
    return fetch(address, call);
  });
  const login = filledIn(user).submit();
  await waitFor(() => expect(sent).toBeDefined());
  leavePage();
  await expect(login).rejects.toMatchObject({ statusText: "abort" });
  expect(sent!.aborted).toBe(isEnded);
  release();
  await currentLogin.sent;
  expect(bank.calls.map(({ address }) => address)).not.toContain("DELETE session");
});

it("asks before a login that would make another user lose entries in another window", async () => {
  await visit();
  elsewhere("session-needed-1 retail");
  // The expectation is attached before the button is pressed. Otherwise the promise could reject
  // while nothing handles it, which the test runner reports as an error.
  const isGivenUp = expect(filledIn("saver").submit()).rejects.toMatchObject({ statusText: "abort" });
  await press("No");
  await isGivenUp;
  // Not asked this time: the lock belongs to retail, and the capital letter doesn't make this
  // another user.
  filledIn("Retail").submit();
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html"));
});

it("resets the business unit of a previous user who hasn't logged out", async () => {
  chooseEntity("QUMA_SG");
  await visit();
  await logIn("retail");
  await waitFor(() => expect(left).toHaveBeenCalled());
  configuration.currentEntity = ""; // as after the next page has loaded
  // Would bring back the previous user's choice if the login had left it stored.
  restoreEntity();
  expect(configuration.currentEntity).toBe("");
});

it("tells users who have gone back to the login page that they are still logged in, and lets them continue or log out", async () => {
  await visit("?module=login&redirect_url=module%3Dloans", "retail");
  const notice = await screen.findByRole("status");
  expect(notice).toHaveTextContent("You are still logged in.");
  await press("Continue");
  expect(left).toHaveBeenCalledWith("/home.html?module=loans");
  await userEvent.click(within(notice).getByRole("button", { name: "Logout" })); // another user may want to log in
  await waitFor(() => expect(left).toHaveBeenCalledWith("/index.html?module=login&redirect_url=module%3Dloans"));
  // Logging out has set this flag, which outlives the test as it belongs to a module.
  signedOut.set(false);
});

it("leads back to the application that a customer was filling in when the session ended", async () => {
  const application = "homeModule=origination&homeComponent=product-base";
  history.replaceState(null, "", `/index.html?${application}`);
  signInAgain("Your session has expired.");
  const [address] = left.mock.lastCall as [string];
  // get decodes the parameter once. The comparison therefore holds only if the whole query, with
  // its ampersand, was encoded as a single value.
  expect(new URL(address, location.origin).searchParams.get("redirect_url")).toBe(application);
});

// Cancel has to lead to the login address with its redirect_url, not to a bare login page that
// would forget the request for loans.
it("still opens the requested page if the user has cancelled another form before the login", async () => {
  await visit("?module=login&redirect_url=module%3Dloans");
  await press("Forgot User ID");
  await press("Cancel");
  expect(left).toHaveBeenCalledWith("/index.html?module=login&redirect_url=module%3Dloans");
});

it("marks the login request if the user came to pay a merchant", async () => {
  await visit("?module=login&redirect_url=module%3Depi-transaction%26epiRefId%3D77");
  const fetched = vi.fn(fetch);
  vi.stubGlobal("fetch", fetched);
  await logIn("retail");
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html?module=epi-transaction&epiRefId=77"));
  // The first test is the counterpart: an ordinary redirect there sends N.
  expect(logins(fetched)[0]!.headers).toMatchObject({ "Epi-param": "Y" });
});

it("tells users of a bank that was taken over where to log in now, or to start their payment again", async () => {
  await visit();
  await logIn("tolvany");
  expect(await screen.findByRole("link", { name: /Click here to go to Brimora Bank/ })).toHaveAttribute("href", "/omnichannel/?");
  // The same user, but now with the payment module in the address, which brings up the request to
  // start the payment again.
  await visit("?module=epi-transaction");
  await logIn("tolvany");
  await screen.findByText(/Please re-initiate the transaction/);
});

it("on the staff's page, accepts only staff, with a captcha from the start and without a pasted password", async () => {
  await visit("?module=adminlogin");
  const fetched = vi.fn(fetch);
  vi.stubGlobal("fetch", fetched);
  // fireEvent returns false if a handler has prevented the default action. So pasting is blocked
  // for the password but allowed for the user ID, which in turn can't be copied.
  expect(fireEvent.paste(await password())).toBe(false);
  expect(fireEvent.paste(screen.getByLabelText("User ID"))).toBe(true);
  expect(fireEvent.copy(screen.getByLabelText("User ID"))).toBe(false);
  await readCaptcha();
  await logIn("retail");
  // The credentials are right but belong to a customer, and the text is the same as for a wrong
  // password.
  await alert("Invalid Username and/or Password");
  await readCaptcha();
  await logIn("adminmaker");
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html"));
  expect(logins(fetched)[0]!.headers).toMatchObject({ usertype: "ADMIN" });
});

it("after the end of a session, staff and customers each return to their own login page", async () => {
  for (const [module, user] of Object.entries({ adminlogin: "adminmaker", login: "retail" })) {
    await visit(`?module=${module}`);
    if (module === "adminlogin") await readCaptcha();
    await logIn(user);
    await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html"));
    // Puts the browser on a signed-in page, as the spy has kept the login from going there. This
    // address doesn't name the login page, so the right one has to be remembered from the login.
    history.replaceState(null, "", "/home.html?module=mine");
    signInAgain();
    expect(left).toHaveBeenLastCalledWith(`/index.html?module=${module}&redirect_url=module%3Dmine`);
  }
});

it("keeps the user ID from a digital signature until the user chooses another, but not on the staff's page", async () => {
  await visit("?homeModule=digisign&homeComponent=digisign-user-login&sessionId=sample-signature");
  await press("Okay");
  const userId = () => screen.getByLabelText<HTMLInputElement>("User ID");
  await waitFor(() => expect(userId()).toHaveValue("maker"));
  expect(userId().readOnly).toBe(true);
  const fetched = vi.fn(fetch);
  vi.stubGlobal("fetch", fetched);
  await logIn("maker");
  await waitFor(() => expect(left).toHaveBeenCalled());
  expect(logins(fetched)[0]!.headers).toMatchObject({ usertype: "brimdigital" });

  // Clears what a real reload would lose from memory. The user ID that appears afterwards must
  // therefore come from somewhere that survives a reload.
  const reload = () => Object.assign(digisign, { digisignUserId: "", digisignSessionId: "" });
  reload();
  await visit("?module=adminlogin");
  expect(userId()).toHaveValue("");
  await visit();
  // The visit to the staff's page in between showed an empty field but mustn't have erased the
  // stored user ID.
  expect(userId()).toHaveValue("maker");
  // The button reloads the page, which the test can't do, so the next visit takes its place.
  const loaded = vi.spyOn(location, "reload").mockImplementation(() => {});
  await press("Another User");
  expect(loaded).toHaveBeenCalled();
  await visit();
  expect(userId()).toHaveValue("");
});
