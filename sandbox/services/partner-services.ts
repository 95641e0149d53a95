/*
 * Hands customers over to the portals of partners. The answers carry a portal's address, a code, a
 * session number or a short XML text, depending on the partner. Two stored maps keep what has to
 * outlast a request: the codes given out for customers and the users' IDs at the shopping partner.
 */
import { digits } from "../server/digits";
import { properties } from "../server/lookup";
import { refuse } from "../server/refusal";
import { get, own, post, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { stored } from "../server/state";

/**
 * The path names no host, so a browser resolves it against the server it's already using.
 */
const portal = (name: string) => `/sandbox/portal/${name}`;

/** Codes by which the portal for new business recognises a customer. Each can be used once. */
const codes = stored(() => new Map<string, string>());
/** Users' IDs at the shopping partner, by user name. */
const virtualIds = stored(() => new Map<string, string>());
/**
 * Creates an ID on the first call and returns the same one from then on. For a known user, the
 * write below puts back the value that was already there.
 */
const idOf = (userName: string) => {
  const id = virtualIds.get(userName) ?? `V${digits(9)}`;
  virtualIds.set(userName, id);
  return id;
};

/**
 * The destinations for which a code may be requested.
 */
const wishes = ["LOCKER", "DEMAT", "FOREX", "PICKUP", "EDUCATION"];

export default [
  get("cz/v1/redirection/{actionId}", ({ user, actionId }) => {
    // This comes first so that no code is stored for an unknown destination.
    if (!wishes.includes(actionId)) refuse("PERN_ADD_0001", "The bank doesn't offer this.", 404);
    const hash = digits(16);
    // The code is the key, so a customer who asks several times holds several codes.
    codes.set(hash, user.party.id.value);
    return { customerId: user.party.id.value, hash };
  }),
  get("cz/v1/enumerations/dropdown?identifier=REDIRECTION_NPS", {
    enumRepresentations: [
      {
        type: "dropdown",
        data: ["REDIRECTION_NPS", "REDIRECTION_NPS_TRANSACTION"].map((code) => ({ code, value: portal(code) })),
      },
    ],
  }),
  get("cz/v1/cheggout/virtualId", ({ user }) => ({ virtualId: idOf(user.userName), address: portal("CHEGGOUT") })),
  post(
    "cz/v1/ApplyForInsurance/lifeinsurance",
    {
      plan: oneOf("CHILD_PLANS", "SAVING_PLAN", "PROTECTION_PLANS", "RETIREMENT_PLANS", "HEALTH_INSURANCE_PLANS"),
      callTime: oneOf("MORNING", "AFTERNOON", "EVENING"),
    },
    () => {},
  ),

  properties("ExtSystemsConfig", { PERN_CZ_OMNI_URL: portal("OMNI") }),
  own(
    post("cz/v1/omni/createSession?extsystemid=OMNI&idrequest={product}", ({ user, product }) => {
      // The product comes from the address and is free text, so it's compared with a fixed list
      // before it goes into the answer.
      if (!["SSY", "DEPO"].includes(product)) refuse("PERN_OMN_0001", "This product isn't sold here.", 404);
      return { faml: { session: digits(12), customer: user.party.id.value, product } };
    }),
  ),
  task(
    "OM_N_RED",
    "Products of Partners",
    post("cz/v1/easba/redirect?encrdata={encrdata}", ({ encrdata }) => ({
      strUrl: portal("OMNI_FORM"),
      xmlprepared: { strXml: `<request>${encrdata}</request>` },
    })),
    { approval: false },
  ),
  post("cz/v1/pmjjy/userdetails", ({ user }) => ({ strXml: `<customer>${user.party.id.value}</customer>`, webUrl: portal("PMJJY") })),
  task(
    "PM_N_JJY",
    "PM Bima Yojana",
    post("cz/v1/pmjjy/redirect", ({ user }) => ({ strXml: `<enrol>${user.party.id.value}</enrol>`, webUrl: portal("PMJJY_FORM") })),
    { approval: false },
  ),
];
