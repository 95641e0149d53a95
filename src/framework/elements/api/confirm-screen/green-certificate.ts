/*
 * Creates a one-page PDF in the browser and hands it to the platform to be saved. The deposit's
 * number leads to the certificate's data, while the owner's name is fetched alongside. Once both
 * are there, the page is laid out from a table of lines. Each line is written as PDF text if the
 * built-in font has its letters, and otherwise drawn on a canvas and placed as a picture of the
 * same size.
 */
import { jsPDF } from "jspdf";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, formatDate } from "@/base-models/formatters";
import { getInstance } from "@/base-models/platform";
import type { Deposit } from "@/records/deposits";
import { fetchOwnUser } from "@/records/own-user";
import { fetchOwnParty } from "@/records/parties";
import { bank } from "@/resources/bank";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as generic } from "@/resources/nls/generic";
import { fetchAccountList } from "../accounts/account-list";
import { fetchGreenCertificate } from "./model";

const texts = confirmTexts.confirm;
const accent = "#176f5d";
const ink = "#222629";

/** Returns a deposit's full number. An account may contain several deposits, each with a number of its own. */
async function numberOf(accountId: string): Promise<string> {
  const deposits = await fetchAccountList<Deposit>("deposit?module=CON&module=ISL");
  const depositNumber = deposits.find(({ id }) => id.value === accountId)?.depositNumber;
  return depositNumber ? `${accountId}-${depositNumber}` : accountId;
}

/** Returns the party's name or, if that can't be read, the user's. */
async function nameOfOwner(): Promise<string> {
  // A failure shows no message here, because the user's own name can take the place of the
  // party's.
  const party = await unlessFailed(() => fetchOwnParty({ showMessage: false }));
  return party?.personalDetails.fullName ?? format(generic.common.name, await fetchOwnUser());
}

/** Creates the certificate for a paperless deposit, and saves it on the customer's device. */
export async function greenCertificate(accountId: string): Promise<void> {
  // Not awaited yet, so that the name is fetched at the same time. If either chain fails, nothing
  // is saved.
  const certified = numberOf(accountId).then(fetchGreenCertificate);
  const [{ creationDate, jointNames = "" }, fullName] = await Promise.all([certified, nameOfOwner()]);
  const document = certificate(fullName, jointNames, creationDate ? formatDate(creationDate) : "");
  const platform = await getInstance();
  await platform.callBehaviour("saveDocument", document, "GreenDepositCertificate.pdf");
}

function certificate(fullName: string, jointNames: string, date: string): Blob {
  // `from` is the distance in points from the top of the page to the line's baseline. Lines
  // without a colour are written in `ink`.
  const lines: [text: string, size: number, from: number, colour?: string][] = [
    [bank.name, 13, 70, accent],
    [texts.greenCert1, 30, 145, accent],
    [texts.greenCert2, 14, 180],
    [fullName, 22, 230],
    [jointNames, 16, 255],
    [date, 12, 278],
    [texts.greenCert3, 14, 330],
    [texts.greenCert4, 12, 352],
    [texts.greenCert5, 16, 405, accent],
    [texts.greenCert6, 12, 480],
    [texts.greenCert7, 11, 497],
  ];
  const pdf = new jsPDF({ orientation: "landscape", unit: "pt", format: "a4" });
  const { pageSize } = pdf.internal;
  const [width, height] = [pageSize.getWidth(), pageSize.getHeight()];
  pdf.setProperties({ title: texts.greenCert1, author: bank.name });
  pdf.setDrawColor(accent);
  pdf.rect(28, 28, width - 56, height - 56);
  for (const [text, size, from, colour = ink] of lines) {
    // An empty text, such as missing joint names, must match too: its width of 0 makes the
    // quotient below infinite, so the size stays as it is. As a picture it would have no width to
    // divide by.
    if (/^[ -ÿ]*$/.test(text)) {
      pdf.setFont("helvetica", size > 12 ? "bold" : "normal");
      // The width is measured at the current size, so the full size has to be set first. With 730
      // points available, a text of size 22 that is 1000 wide is written at about 16.
      pdf.setFontSize(size);
      pdf.setFontSize(Math.min(size, (size * (width - 112)) / pdf.getTextWidth(text))); // a long line is written smaller
      pdf.setTextColor(colour);
      pdf.text(text, width / 2, from, { align: "center" });
    } else {
      const drawn = draw(text, colour);
      // The canvas is twice as high as its font, so twice the size gives letters as large as in
      // written lines. A text too long for the page is limited by its width instead.
      const height = Math.min(size * 2, ((width - 112) * drawn.height) / drawn.width);
      const length = (height * drawn.width) / drawn.height;
      // The baseline lies at 134 of the canvas's 192 pixels, about 0.7 of its height, so pictures
      // and written lines stand on the same baseline.
      pdf.addImage(drawn, "PNG", (width - length) / 2, from - height * 0.7, length, height, undefined, "FAST");
    }
  }
  return pdf.output("blob");
}

/** Draws a text as a picture. The document's own fonts only contain the letters of Western languages. */
function draw(text: string, colour: string): HTMLCanvasElement {
  const canvas = document.createElement("canvas");
  const context = canvas.getContext("2d")!;
  const font = "96px sans-serif";
  // Needed for measuring: the canvas gets its width from the text, and the text's width depends on
  // the font.
  context.font = font;
  Object.assign(canvas, { width: Math.ceil(context.measureText(text).width), height: 192 });
  // The new size has reset these settings.
  Object.assign(context, { font, fillStyle: colour, direction: document.dir, textAlign: "left" });
  // With "left" alignment, 0 is the left edge of the text even if it runs from right to left, so
  // nothing falls outside the canvas.
  context.fillText(text, 0, 134);
  return canvas;
}
