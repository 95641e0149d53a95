/*
 * Offers two outside pages of the NPS website, one to open an account and one for transactions.
 * Each link has a code, and the address for that code is looked up in a list from the bank when
 * the link asks for it, so no address is stored here.
 */
import { dropdown } from "@/base-models/calls/enumeration";
import { pageAddress } from "@/base-models/portal";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { OutsidePages } from "@/framework/elements/api/links/outside-pages";
import { screen } from "@/framework/screen";
import { nls } from "../addons.texts";

const { npsRegistration: texts } = nls;

/** Returns the address of a page from the bank's list of codes. Undefined if it isn't there. */
async function findPage(wanted: string): Promise<string | undefined> {
  // REDIRECTION_NPS names the whole list here, but it's also the code of one entry in it.
  const pages = await dropdown("REDIRECTION_NPS");
  // The codes must match exactly. A code that isn't in the list gives undefined instead of an
  // error.
  return pageAddress(pages.find(({ code }) => code === wanted)?.value);
}

/**
 * Maps each code to its link's label. The links appear in this order.
 */
const pages = { REDIRECTION_NPS: texts.open, REDIRECTION_NPS_TRANSACTION: texts.transaction };

export default screen(
  () => ({}),
  () => (
    <OutsidePages
      pages={Object.entries(pages).map(([code, label]) => ({
        link: (
          <HandOver
            oneOfMany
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
