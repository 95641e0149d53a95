/*
 * Runs whole payments by QR code against the test bank, checking both what the pages show and what
 * the bank receives. `choosePicture` uploads a file through the page's own field, while `picture`
 * replaces the browser's image functions, so that the page reads the pixels of the wanted code.
 * Those stubs must be in place before the upload, which holds because `picture` runs while the
 * arguments of `upload` are evaluated.
 */
import { inr } from "@sandbox/data/amounts";
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import encodeQR from "qr";
import { expect, test, vi } from "vitest";
import { bank, send } from "@/test/bank";
import { enter, open, press, rowOf } from "@/test/open";

/** Returns a picture file, and has the browser's functions decode it as a QR code with this text. */
function picture(text: string) {
  const raw = encodeQR(text, "raw", { scale: 8, border: 4 });
  // Four bytes per pixel, row after row: a dark one becomes 0, 0, 0, 255 and a light one 255, 255,
  // 255, 255, as in a canvas's image data.
  const data = new Uint8ClampedArray(raw.flat().flatMap((dark) => (dark ? [0, 0, 0, 255] : [255, 255, 255, 255])));
  const size = { width: raw.length, height: raw.length };
  vi.stubGlobal("createImageBitmap", async () => size);
  vi.stubGlobal(
    "OffscreenCanvas",
    class {
      getContext = () => ({ drawImage() {}, getImageData: () => ({ ...size, data }) });
    },
  );
  return new File(["x"], "code.png", { type: "image/png" });
}

const choosePicture = async (text: string) => {
  const field = await screen.findByLabelText(/Picture of the Code/, { selector: "input" });
  await userEvent.upload(field, picture(text));
};

test("a QR code pays the beneficiary that the bank has stored for it, whatever name it contains", async () => {
  await open("scan-to-pay");
  // Valid JSON, but with a `beneCode` that the page must refuse.
  await choosePicture('{"beneCode":"../../me","name":"Corner Bakery"}');
  expect(await screen.findByText(/QR code scanned is not valid/)).toBeVisible();
  await press("Yes");
  // The amount has to reach the bank as 45.5, and the name in the code must give way to the stored
  // one.
  await choosePicture('{"beneCode":"MER0001","name":"Somebody Else","amount":45.49999999999999}');
  expect(await screen.findByText("Corner Bakery")).toBeVisible();
  await enter("Notes (Optional)", "Bread");
  await press("Submit");
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  expect(bank.sent("POST payments/transfers/qrCode")).toMatchObject([
    { beneCode: "MER0001", amount: inr(45.5), userReferenceNo: "Bread", purpose: null },
  ]);
});

test("a QR payment in rupees from an account in dollars shows and debits the cost in dollars", async () => {
  await open("scan-to-pay", { as: "texan" });
  await choosePicture('{"beneCode":"MER0001","amount":500}');
  // 500 / 83.20 = 6.0096…, which is rounded to 6.01.
  expect(await screen.findByText("At the rate of ₹ 83.20 this costs $ 6.01.")).toBeVisible();
  await press("Submit");
  expect(await screen.findByText("$ 6.01")).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  expect(bank.sent("POST payments/transfers/qrCode")).toMatchObject([{ amount: inr(500) }]);
  const { body } = await send("texan", "GET accounts/demandDeposit/100500009511/transactions");
  expect(body.items[0]).toMatchObject({ transactionType: "D", amount: { amount: 6.01, currency: "USD" } });

  // Removes the first page, so that the row is looked for in the history alone.
  cleanup();
  await open("fund-transfer-history", { as: "texan" });
  expect(await rowOf(/Corner Bakery.*500.00/)).toBeVisible();
});
