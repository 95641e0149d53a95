import { screen, waitFor } from "@testing-library/react";
import { afterEach, expect, it, vi } from "vitest";
import { bank, signIn } from "@/test/bank";

afterEach(() => Reflect.deleteProperty(document, "prerendering"));

it("asks the bank nothing while the browser runs the page ahead, and then shows who has signed in meanwhile", async () => {
  document.body.innerHTML = '<div id="page"></div>';
  Object.defineProperty(document, "prerendering", { value: true, configurable: true });
  const awaited = vi.spyOn(document, "addEventListener");
  signIn();
  const page = import("./secure");
  await waitFor(() => expect(awaited).toHaveBeenCalledWith("prerenderingchange", expect.anything(), expect.anything()));
  expect(bank.calls).toEqual([]);
  signIn("retail");
  document.dispatchEvent(new Event("prerenderingchange"));
  await page;
  expect(await screen.findByText(/Asha/)).toBeVisible();
});
