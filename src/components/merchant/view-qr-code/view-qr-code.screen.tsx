/*
 * Shows a merchant's QR code and offers to download it or, where mayShare allows it, to share it.
 * The code is read as Base64 text, which goes straight into the image's data URL and is turned
 * into a file only for sharing. A download makes its own request to the same address, with the
 * download flag set, and doesn't reuse the text already read.
 */
import { Group, Image } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { getInstance, mayShare } from "@/base-models/platform";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

const url = "payments/transfers/qrCode/merchants/{merchantCode}";

/**
 * Switches showMessage off and shows the given text instead, so that a failed load and a failed
 * download each have their own message.
 */
const failing = (message: string) => ({ showMessage: false, error: () => showMessages(null, [message]) });

const fetchMerchantQRCode = (merchantCode: string): Promise<string> =>
  fetchRecord("text", { url, query: { download: false }, dataType: "text", ...failing(nls.unableToLoad) }, { merchantCode });

const downloadMerchantQRCode = (merchantCode: string) =>
  baseService.downloadFile({ url, query: { download: true }, ...failing(nls.unableToDownload) }, { merchantCode });

/** Shares the QR code with another app on the device. */
async function share(code: string): Promise<void> {
  // atob returns a string with one character per byte, so each character code from 0 to 255
  // becomes one byte of the file. Passing the string itself to File would encode it as UTF-8 and
  // spoil the picture: a byte of 137 would become two bytes.
  const picture = new File([Uint8Array.from(atob(code), (letter) => letter.charCodeAt(0))], "code.png", { type: "image/png" });
  await (await getInstance()).callBehaviour("share", { title: nls.title, picture });
}

/** The QR code that customers scan to pay a merchant. */
export default screen(
  ({ params: { id, name } }: ComponentParams<{ id: string; name?: string }>) => ({
    name: name ?? id,
    code: reading(() => fetchMerchantQRCode(id)),
    // Uses the id and not the name shown as heading, which may be the merchant's description.
    download: () => downloadMerchantQRCode(id),
  }),
  ({ name, code, download }) => (
    <Loaded reading={code}>
      {(picture) => (
        <PageSection heading={name}>
          <Image id="qrCodeImage" src={`data:image/png;base64,${picture}`} alt={nls.alt} title={nls.title} w="16rem" maw="100%" />
          <Group mt="md">
            <CallButton onClick={download} title={nls.clickDownload}>
              {nls.download}
            </CallButton>
            {mayShare() && (
              <CallButton variant="default" title={nls.clickShare} onClick={() => share(picture)}>
                {nls.share}
              </CallButton>
            )}
          </Group>
        </PageSection>
      )}
    </Loaded>
  ),
  { heading: nls.heading, reads: "code" },
);
