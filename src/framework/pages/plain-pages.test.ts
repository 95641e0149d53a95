import { readFileSync } from "node:fs";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, it, vi } from "vitest";

const pages = { configuration: () => import("./configuration"), oauthredirect: () => import("./oauthredirect") };

/** Opens a page as it is served. */
async function open(page: keyof typeof pages, query = "") {
  history.replaceState(null, "", `/${page}.html${query}`);
  document.body.innerHTML = /<body>(.*)<\/body>/s.exec(readFileSync(`${page}.html`, "utf8"))![1]!;
  await pages[page]();
}

const left = vi.fn();
beforeEach(() => {
  vi.resetModules();
  vi.spyOn(location, "assign").mockImplementation(left);
  vi.spyOn(location, "replace").mockImplementation(left);
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  left.mockClear();
  localStorage.clear();
});

it("keeps the phone's settings and goes on to the login", async () => {
  localStorage.setItem("CapacitorStorage.SERVER_TYPE", "TLV");
  await open("configuration");
  await waitFor(() => expect(screen.getByLabelText("Server Type")).toHaveValue("TLV"));
  await userEvent.type(screen.getByLabelText("Server URL"), "https://bank.example ");
  await userEvent.type(screen.getByLabelText("TLV URL"), "https://gate.example");
  await userEvent.click(screen.getByRole("button", { name: "Config" }));
  await waitFor(() => expect(left).toHaveBeenCalledWith("index.html?module=login&context=index"));
  expect({ ...localStorage }).toEqual({
    "CapacitorStorage.KEY_SERVER_URL": "https://bank.example",
    "CapacitorStorage.KEY_OAUTH_PROVIDER_URL": "https://gate.example",
    "CapacitorStorage.SERVER_TYPE": "TLV",
    "CapacitorStorage.CHATBOT_URL": "",
    "CapacitorStorage.CHATBOT_ID": "",
  });
});

it("says when the settings could not be kept, and lets the user try again", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const full = () => {
    throw new Error("full");
  };
  vi.stubGlobal("localStorage", { getItem: () => null, setItem: full });
  await open("configuration");
  await userEvent.click(screen.getByRole("button", { name: "Config" }));
  await waitFor(() => expect(screen.getByRole("alert")).toHaveTextContent("could not be saved"));
  expect(screen.getByRole("button", { name: "Config" })).toBeEnabled();
  expect(left).not.toHaveBeenCalled();
});

it("takes another bank's answer to the account aggregation, and stays where it is incomplete", async () => {
  await open("oauthredirect", "?error=access_denied&state=s1");
  expect(left).not.toHaveBeenCalled();
  expect(screen.getByRole("heading", { name: "The account was not linked" })).toBeVisible();
  vi.resetModules();
  await open("oauthredirect", "?code=a%2Bb&state=s1");
  expect(left).toHaveBeenCalledWith(
    "/home.html?homeModule=account-aggregation&homeComponent=aggregate-register-accounts&state=s1&code=a%2Bb",
  );
});
