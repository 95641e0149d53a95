import { screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { press } from "@/test/open";
import { show } from "@/test/show";
import { later } from "./component";
import { NewRelease } from "./elements/core/new-release/new-release";

test("a part of the page whose file was lost is loaded at the next try; after a new release the page offers a reload", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {});
  document.head.innerHTML = '<script type="module" src="/assets/start-1.js"></script>';
  const served = vi.fn(async () => new Response('<script src="/assets/start-1.js">'));
  vi.stubGlobal("fetch", served);
  const answers = [
    () => Promise.reject(new TypeError("Failed to fetch")),
    () => Promise.reject(new TypeError("Failed to fetch")),
    async () => ({ default: () => <p>A calendar</p> }),
  ];
  const Calendar = later(() => answers.shift()!());
  show(
    <>
      <NewRelease />
      <Calendar />
    </>,
  );
  await screen.findByRole("button", { name: "Try again" });
  await waitFor(() => expect(served).toHaveBeenCalledOnce());
  expect(screen.queryByRole("button", { name: "Reload" })).toBeNull();

  served.mockResolvedValue(new Response('<script src="/assets/start-2.js">'));
  await press("Try again");
  await press("Reload");
  expect(reload).toHaveBeenCalledOnce();
  await press("Try again");
  expect(await screen.findByText("A calendar")).toBeVisible();
});
