import { formatDate } from "@/framework/base-models/formatters";
import { getInstance } from "@/framework/base-models/platform";
import { accent } from "@/framework/plugins/pdf/page";
import { PdfDocument } from "@/framework/plugins/pdf/pdf-document";
import { nls } from "@/resources/nls/confirm-screen";
import { fetchGreenCertificate, fetchPartyDetails } from "./model";

const texts = nls.confirm;

/** Thanks a customer for a paperless deposit with a certificate to keep. */
export async function greenCertificate(depositNumber: string): Promise<void> {
  const [{ creationDate, jointNames }, { party }] = await Promise.all([fetchGreenCertificate(depositNumber), fetchPartyDetails()]);
  const pdf = new PdfDocument({ title: texts.greenCert1, landscape: true, framed: true });
  const centred = (text: string, size: number, bold = false) => pdf.text(text, { align: "center", size, bold });
  pdf.space(40);
  pdf.text(texts.greenCert1, { align: "center", size: 30, bold: true, colour: accent });
  centred(texts.greenCert2, 14);
  pdf.space(24);
  centred(party.personalDetails.fullName, 22, true);
  if (jointNames) centred(jointNames, 16);
  if (creationDate) centred(formatDate(creationDate), 12);
  pdf.space(32);
  centred(texts.greenCert3, 14);
  centred(texts.greenCert4, 12);
  pdf.space(32);
  pdf.text(texts.greenCert5, { align: "center", size: 16, bold: true, colour: accent });
  pdf.space(48);
  centred(texts.greenCert6, 12, true);
  centred(texts.greenCert7, 11);
  const platform = await getInstance();
  await platform.callBehaviour("saveDocument", await pdf.file(), "GreenDepositCertificate.pdf");
}
