/*
 * Renders two small components by name, without opening a whole page, and checks the sum of the
 * one and the click handler of the other.
 */
import { screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { Component } from "@/framework/component";
import { press } from "@/test/open";
import { show } from "@/test/show";

test("tasks are added up in whole numbers, and choosing a debit card calls its handler", async () => {
  configuration.componentAccessControlEnabled = false;
  // "3.9" counts as 3, and the entry without a label gets no row but is still added: 3 + 0 + 2 =
  // 5.
  const workCount = [{ label: "Payments", count: "3.9" }, { label: "Files", count: 0 }, { count: 2 }];
  show(<Component name="work-box" family="base-components" params={{ heading: "Waiting", workCount }} />);
  expect((await screen.findByText("Total")).parentElement).toHaveTextContent("Total5");
  const clickHandler = vi.fn();
  const data = { productName: "Classic", description: "For everyday use" };
  show(<Component name="product-debit-card" family="base-components" params={{ data, clickHandler }} />);
  await press("Classic For everyday use");
  expect(clickHandler).toHaveBeenCalledWith(data);
});
