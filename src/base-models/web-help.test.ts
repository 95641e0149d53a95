/*
 * Presses F1 on different screens and checks which page the browser is told to open. A simulated
 * `fetch` provides the help pages of one module, and its calls show when the bank was asked.
 */
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { setwebhelpID, showWebHelp } from "./web-help";

const documents: Record<string, object> = { "json/webhelpMappings/payments.json": { "payments-dashboard": "payments/overview.htm" } };
/**
 * Knows the pages of payments only. For loans it answers 404, which must lead to the introduction
 * and not to an error.
 */
const read = vi.fn(async (address: string) => {
  const document = documents[address];
  return new Response(JSON.stringify(document ?? {}), { status: document ? 200 : 404 });
});

afterEach(() => history.replaceState(null, "", "/"));

test("F1 opens the page about the current screen, else the introduction", async () => {
  vi.stubGlobal("fetch", read);
  const opened = vi.spyOn(window, "open").mockReturnValue(null);
  showWebHelp();
  const cases: [query: string, topic: string, page: string][] = [
    ["?module=payments", "payments-dashboard", "payments/overview.htm"],
    ["?module=payments", "unknown", "qumaintroduction.htm"],
    ["?module=loans", "loans-dashboard", "qumaintroduction.htm"],
    ["", "", "qumaintroduction.htm"],
  ];
  for (const [query, topic, page] of cases) {
    history.replaceState(null, "", `/home.html${query}`);
    setwebhelpID(topic);
    await userEvent.keyboard("{F1}");
    await vi.waitFor(() => expect(opened).toHaveBeenCalledOnce());
    expect(opened.mock.lastCall?.[0]).toBe(`/webhelp/Content/quma/${page}`);
    // Lets the next round wait for exactly one new window.
    opened.mockClear();
  }
  // Four key presses cause two requests: the second one in payments uses the remembered pages, and
  // without a module there is nothing to ask for.
  expect(read.mock.calls.map(([address]) => address)).toEqual(["json/webhelpMappings/payments.json", "json/webhelpMappings/loans.json"]);
});
