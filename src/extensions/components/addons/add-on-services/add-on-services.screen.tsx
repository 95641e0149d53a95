import { links } from "@/base-models/constants/links";
import { baseService } from "@/base-models/service-base";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { OutsidePages } from "@/framework/elements/api/links/outside-pages";
import { type ComponentParams, screen } from "@/framework/screen";
import { signOut } from "@/framework/session/sign-out";
import { nls } from "../addons.texts";

const { addOnServices: texts } = nls;

/**
 * The services by code. Those with `REDIRECTION_` open partners' pages, whose addresses are in the configuration value of the same name,
 * and the customer stays logged in here. The others open the bank's portal for new business, which receives the code, and log the customer
 * out.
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
type Service = keyof typeof services;
const isPartner = (service: Service) => service.startsWith("REDIRECTION_");

/**
 * Returns the portal's address for this visit. It contains a code that the bank generates each time, by which the portal recognises the
 * customer.
 */
async function visit(portal: string, leadtype: Service): Promise<string> {
  const { customerId: custid, hash: code }: { customerId: string; hash: string } = await baseService.fetch(
    { url: "redirection/{actionId}", version: "cz/v1", throttle: false },
    { actionId: leadtype },
  );
  const address = new URL(portal, location.origin);
  for (const [name, value] of Object.entries({ custid, leadtype, code })) address.searchParams.set(name, value);
  return address.href;
}

const words = { heading: texts.cardHeading, confirm: texts.confirm, cancel: texts.cancel };
const portal = links.newBusiness;

function linkTo(service: Service) {
  const label = services[service];
  if (isPartner(service)) return <HandOver oneOfMany label={label} property={service} texts={{ ...words, question: texts.stays }} />;
  const question = texts.redirectionMsg;
  return (
    portal && <HandOver oneOfMany label={label} property={() => visit(portal, service)} then={signOut} texts={{ ...words, question }} />
  );
}

/**
 * Returns the services in the order in which they are shown. Education loans come first if the user has chosen them in the menu, whose
 * entry leads here.
 */
const orderFor = (entry?: string): Service[] => {
  const { EDUCATION, ...others } = services;
  return Object.keys(entry === "apply-education-loan" ? { EDUCATION, ...others } : services) as Service[];
};

export default screen(
  ({ params }: ComponentParams<{ jsonData?: { name: string } }>) => ({ services: orderFor(params.jsonData?.name) }),
  ({ services }) => <OutsidePages pages={services.map((service) => ({ about: texts.about[service], link: linkTo(service) }))} />,
  { heading: texts.cardHeading },
);
