/*
 * Checks how pages are opened, what they hand to one another and how queries are read and written.
 * `location.assign` is replaced, so the tests stay on their page and compare the address instead.
 * The record passed on lies in the session storage, and a pending login in `currentLogin`, both of
 * which outlast a test unless they are reset.
 */
import { afterAll, afterEach, describe, expect, it, vi } from "vitest";
import { handoff, programmaticBack, QueryParams, switchPage, wasProgrammatic } from "./page";
import { pendingCalls } from "./service/pending";
import { currentLogin } from "./session/current-login";

const assign = vi.spyOn(location, "assign").mockImplementation(() => {});

afterEach(() => {
  // Forgets the calls but keeps the empty implementation, so the next test doesn't navigate
  // either.
  assign.mockClear();
  sessionStorage.clear();
});
afterAll(() => assign.mockRestore());

describe("switchPage", () => {
  const journey = { component: "product-base", module: "origination", query: { context: "index" } };

  it.each([
    [{ module: "login" }, false, "/index.html?module=login"],
    [{}, true, "/home.html"],
    [{ homeComponent: journey }, false, "/index.html?homeModule=origination&homeComponent=product-base&context=index"],
    [{ homeModule: "security", homeComponent: "side-menu" }, true, "/home.html?homeModule=security&homeComponent=side-menu"],
    [{ module: "login", redirect_url: "?a=1&b=//evil" }, false, "/index.html?module=login&redirect_url=%3Fa%3D1%26b%3D%2F%2Fevil"],
  ])("for %j, secure %s, opens %s", (query, secure, address) => {
    // With no login pending, the address is opened synchronously, and the check needs no waiting.
    switchPage(query, secure);
    expect(assign).toHaveBeenCalledWith(address);
  });

  it("passes a record on to the opened page", () => {
    expect(handoff()).toBeUndefined();
    switchPage({ homeComponent: journey }, false, { productCode: "CAR1" });
    expect(handoff()).toEqual({ productCode: "CAR1" });
    // This isn't JSON, so parsing throws, and the value counts as nothing passed on.
    sessionStorage.setItem("sessionStorageData", "CAR1"); // by another page of the bank
    expect(handoff()).toBeUndefined();
  });

  it("waits for the response to a login, with a busy indicator", async () => {
    let answer = () => {};
    currentLogin.sent = new Promise<void>((resolve) => {
      answer = resolve;
    });
    switchPage({});
    // `switchPage` already holds the promise, so it goes on waiting. Later tests find no login
    // pending.
    currentLogin.sent = undefined;
    expect(pendingCalls.get()).toBe(1);
    expect(assign).not.toHaveBeenCalled();
    answer();
    // The page is opened in a `then` callback, which runs only after the current code.
    await vi.waitFor(() => expect(assign).toHaveBeenCalledOnce());
  });
});

it("after `programmaticBack`, only the next step back counts as the app's own", () => {
  programmaticBack(true);
  // The first call resets the flag that it returns, so the order of the two matters.
  expect([wasProgrammatic(), wasProgrammatic()]).toEqual([true, false]);
});

describe("QueryParams", () => {
  it("reads the query of the page, of another address, or one without an address", () => {
    history.replaceState(null, "", "?module=loans&page=loan%20details");
    expect(QueryParams.get("page")).toBe("loan details");
    expect(QueryParams.get("state")).toBeUndefined();
    expect(QueryParams.get()).toEqual({ module: "loans", page: "loan details" });
    expect(QueryParams.get("fldTxnId", "/home.html?epiRefId=7&fldTxnId=lpw#top")).toBe("lpw");
    // An empty name asks for all values. Without a "?", `indexOf` gives -1, and the text is read
    // from position 0.
    expect(QueryParams.get("", "epiRefId=7&fldTxnId=lpw")).toEqual({ epiRefId: "7", fldTxnId: "lpw" });
  });

  it("fills an address's placeholders and adds the other values as a query", () => {
    const values = { paymentId: "a/b?c", locale: "en", missing: null };
    // The slash and the question mark are encoded, or they would change the path. A value used in
    // the path isn't repeated in the query, and null is left out.
    expect(QueryParams.add("wallets/transfer/{paymentId}", values)).toBe("wallets/transfer/a%2Fb%3Fc?locale=en");
    expect(QueryParams.add("wallets?view=all", { locale: "en" })).toBe("wallets?view=all&locale=en");
  });
});
