import { pageAddress } from "@/base-models/portal";
import { baseService } from "@/base-models/service-base";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { OutsidePages } from "@/framework/elements/api/links/outside-pages";
import { screen } from "@/framework/screen";
import { nls } from "../addons.texts";

const { npsRegistration: texts } = nls;

/** The bank keeps the addresses as a list of codes. */
async function findPage(wanted: string): Promise<string | undefined> {
  const answer: { enumRepresentations?: { data: { code: string; value: string }[] }[] } = await baseService.fetch({
    url: "enumerations/dropdown?identifier=REDIRECTION_NPS",
    version: "cz/v1",
  });
  return pageAddress(answer.enumRepresentations?.[0]?.data.find(({ code }) => code === wanted)?.value);
}

const pages = { REDIRECTION_NPS: texts.open, REDIRECTION_NPS_TRANSACTION: texts.transaction };

export default screen(
  () => ({}),
  () => (
    <OutsidePages
      pages={Object.entries(pages).map(([code, label]) => ({
        link: (
          <HandOver
            label={label}
            property={() => findPage(code)}
            texts={{ heading: texts.cardHeading, question: texts.redirectionMsg, confirm: texts.confirm, cancel: texts.cancel }}
          />
        ),
      }))}
    />
  ),
  { heading: texts.cardHeading },
);
