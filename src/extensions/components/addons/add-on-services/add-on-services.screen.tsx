import { findPortal } from "@/base-models/portal";
import type { Posted } from "@/base-models/post-form";
import { baseService } from "@/base-models/service-base";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { OutsidePages } from "@/framework/elements/api/links/outside-pages";
import { screen } from "@/framework/screen";
import { signOut } from "@/framework/view-model/sign-out";
import { nls } from "../addons.texts";

const { addOnServices: texts } = nls;

/**
 * What the customer wants, as the bank's portal for new business knows it, and partners' pages, by the configuration value of each. Whoever goes
 * to a partner stays signed in here.
 */
const services = {
  LOCKER: texts.message1,
  REDIRECTION_INSURANCE: texts.message2,
  REDIRECTION_MUTUALFUNDS: texts.message3,
  DEMAT: texts.message4,
  FOREX: texts.message5,
  PICKUP: texts.message6,
  REDIRECTION_PENSION: texts.message7,
  EDUCATION: texts.education,
};
const isPartner = (service: string) => service.startsWith("REDIRECTION_");

/** The portal knows the customer by a code that the bank makes for this one visit. */
async function visit(wish: string): Promise<Posted | undefined> {
  const { customerId, hash }: { customerId: string; hash: string } = await baseService.fetch(
    { url: "redirection/{actionId}", version: "cz/v1", throttle: false },
    { actionId: wish },
  );
  const address = await findPortal("ADD_ON_SERVICES_URL");
  return address ? { address, fields: { custid: customerId, leadtype: wish, code: hash } } : undefined;
}

const words = { heading: texts.cardHeading, confirm: texts.confirm, cancel: texts.cancel };

export default screen(
  () => ({}),
  () => (
    <OutsidePages
      pages={Object.entries(services).map(([service, label]) => ({
        link: isPartner(service) ? (
          <HandOver label={label} property={service} texts={{ ...words, question: texts.stays }} />
        ) : (
          <HandOver label={label} property={() => visit(service)} then={signOut} texts={{ ...words, question: texts.redirectionMsg }} />
        ),
      }))}
    />
  ),
  { heading: texts.cardHeading },
);
