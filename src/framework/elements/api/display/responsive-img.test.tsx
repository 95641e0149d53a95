/*
 * Checks which files a picture offers the browser on a page written from the right, and what
 * replaces it after an error.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { show } from "@/test/show";
import { ResponsiveImg } from "./responsive-img";

test("a picture fits its screen and language, and has one to take its place", () => {
  document.documentElement.dir = "rtl";
  const { container } = show(<ResponsiveImg dir="offers" image="loan.jpg" errorImage="none.svg" alt="A new house" />);
  expect([...container.querySelectorAll("source, img")].map((image) => image.getAttribute("srcset"))).toEqual([
    "/images/offers/hc/rtl/loan.jpg",
    "/images/offers/md/rtl/loan.jpg, /images/offers/md/@2x/rtl/loan.jpg 2x",
    "/images/offers/sm/rtl/loan.jpg, /images/offers/sm/@2x/rtl/loan.jpg 2x",
  ]);
  // The test environment loads no pictures, so the error is fired by hand. The replacement's path
  // has no size or direction.
  fireEvent.error(screen.getByAltText("A new house"));
  expect(screen.getByAltText("A new house")).toHaveAttribute("src", "/images/offers/none.svg");
});
