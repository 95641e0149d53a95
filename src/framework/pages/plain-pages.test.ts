/*
 * Runs the scripts of two plain pages against the markup of their real HTML files. `open` sets the
 * address and the body and then imports the script, which does its work while it loads. Leaving
 * the page is replaced by the mock `left`, so the tests can check where the user would have gone.
 */
import { readFileSync } from "node:fs";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, it, vi } from "vitest";

const pages = { configuration: () => import("./configuration"), oauthredirect: () => import("./oauthredirect") };

/** Opens a page as it is served. */
async function open(page: keyof typeof pages, query = "") {
  // The address and the body have to be there before the import: the scripts read the query and
  // look up their elements as they load. Script tags set through `innerHTML` don't run.
  history.replaceState(null, "", `/${page}.html${query}`);
  document.body.innerHTML = /<body>(.*)<\/body>/s.exec(readFileSync(`${page}.html`, "utf8"))![1]!;
  await pages[page]();
}

const left = vi.fn();
beforeEach(() => {
  // An imported module runs only once, so without this a page opened again would do nothing.
  vi.resetModules();
  vi.spyOn(location, "assign").mockImplementation(left);
  vi.spyOn(location, "replace").mockImplementation(left);
});
afterEach(() => {
  vi.restoreAllMocks();
  // Has to come before the storage is cleared, as one test replaces `localStorage` with an object
  // that has no `clear`.
  vi.unstubAllGlobals();
  left.mockClear();
  localStorage.clear();
});

/** A bank responds at one address, and a web page at all others. */
const network = async (address: string) =>
  address.startsWith("https://bank.example/pern/") ? Response.json({ bankConfigurationDTO: {} }) : new Response("<!doctype html>");

it("saves the phone's settings once a bank responds at the server's address, and opens the login", async () => {
  vi.stubGlobal("fetch", network);
  // On the web, the Preferences plugin keeps its values in `localStorage` under this prefix.
  localStorage.setItem("CapacitorStorage.SERVER_TYPE", "TLV");
  await open("configuration");
  await waitFor(() => expect(screen.getByLabelText("Server Type")).toHaveValue("TLV"));
  await userEvent.type(screen.getByLabelText("TLV URL"), "https://gate.example");
  // The first is empty once trimmed. At the second, `network` answers with a web page instead of a
  // bank's configuration.
  for (const mistyped of [" ", "https://bank.exampel"]) {
    await userEvent.type(screen.getByLabelText("Server URL"), mistyped);
    await userEvent.click(screen.getByRole("button", { name: "Config" }));
    await waitFor(() => expect(screen.getByRole("alert")).toHaveTextContent("We can't reach a bank"));
    await userEvent.clear(screen.getByLabelText("Server URL"));
  }
  expect(left).not.toHaveBeenCalled();
  // The refused attempts have stored nothing, not even the TLV URL that was already typed.
  expect({ ...localStorage }).toEqual({ "CapacitorStorage.SERVER_TYPE": "TLV" });
  await userEvent.type(screen.getByLabelText("Server URL"), "https://bank.example/ ");
  await userEvent.click(screen.getByRole("button", { name: "Config" }));
  await waitFor(() => expect(left).toHaveBeenCalledWith("index.html?module=login&context=index"));
  // All fields are stored, the blank ones as empty strings. The space typed after the server's
  // address is gone, but its slash stays.
  expect({ ...localStorage }).toEqual({
    "CapacitorStorage.KEY_SERVER_URL": "https://bank.example/",
    "CapacitorStorage.KEY_OAUTH_PROVIDER_URL": "https://gate.example",
    "CapacitorStorage.SERVER_TYPE": "TLV",
    "CapacitorStorage.CHATBOT_URL": "",
    "CapacitorStorage.CHATBOT_ID": "",
  });
});

it("says so if the settings can't be saved, and lets the user try again", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const full = () => {
    throw new Error("full");
  };
  // Reading finds nothing, so the form opens as usual, and only saving fails.
  vi.stubGlobal("localStorage", { getItem: () => null, setItem: full });
  vi.stubGlobal("fetch", network);
  await open("configuration");
  await userEvent.type(screen.getByLabelText("Server URL"), "https://bank.example");
  await userEvent.click(screen.getByRole("button", { name: "Config" }));
  await waitFor(() => expect(screen.getByRole("alert")).toHaveTextContent("couldn't save the settings"));
  expect(screen.getByRole("button", { name: "Config" })).toBeEnabled();
  expect(left).not.toHaveBeenCalled();
});

it("passes another bank's response on to the account aggregation, and says so if it's incomplete", async () => {
  // There is a state but no code, so the page stays and shows its message.
  await open("oauthredirect", "?error=access_denied&state=s1");
  expect(left).not.toHaveBeenCalled();
  expect(screen.getByRole("heading", { name: "The account was not linked" })).toBeVisible();
  vi.resetModules();
  // The code is read as "a+b" and has to be escaped again, as a bare plus would be read as a
  // space.
  await open("oauthredirect", "?code=a%2Bb&state=s1");
  expect(left).toHaveBeenCalledWith(
    "/home.html?homeModule=account-aggregation&homeComponent=aggregate-register-accounts&state=s1&code=a%2Bb",
  );
});
