/*
 * Opens the chat screen twice: first as a browser, which has no settings for the assistant, and
 * then with a platform that supplies them.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { getInstance } from "@/base-models/platform";
import { open } from "@/test/open";

/**
 * `vi.mock` is moved above the imports, so the object that it uses has to be hoisted as well.
 */
const assistant = vi.hoisted(() => ({ init: vi.fn(), render: vi.fn() }));
vi.mock("./assistant", () => ({ loadAssistant: async () => assistant }));

test("the assistant starts in the phone app, and a browser says that it isn't supported", async () => {
  await open("bot-client");
  expect(await screen.findByRole("heading", { name: "Vanno" })).toBeVisible();
  expect(await screen.findByText("Not Supported")).toBeVisible();
  expect(assistant.init).not.toHaveBeenCalled();

  // Removes the first screen, whose `chatbot` element would otherwise be found first.
  document.body.replaceChildren();
  const platform = await getInstance();
  const others = platform.callBehaviour as (name: string, ...args: unknown[]) => unknown;
  // Changes the shared platform object that the screen also gets, and passes other calls on.
  Object.assign(platform, {
    callBehaviour: (name: string, ...args: unknown[]) =>
      name === "getChatbotConfig" ? { chatbot_id: "7", chatbot_url: "" } : others(name, ...args),
  });
  await open("bot-client");
  await waitFor(() => expect(assistant.render).toHaveBeenCalledWith(document.getElementById("chatbot")));
  expect(assistant.init).toHaveBeenCalledWith({ appId: "7", embedded: true });
});
