import { local, localCurrency } from "../../data/market";

interface Terms {
  creditCardOfferType: string;
  limits: [minimum: number, maximum: number];
  /** The bank's remark about the price. Without it, only the price is shown. */
  remark?: string;
  applicationFees: number;
  /** How many further holders can have a card. */
  addOns?: number;
  /** How many balances can be moved to the card, and how much of its limit they may take. */
  transfers?: { count: number; percent: number; minimum: number; promoCode: string };
  picture?: boolean;
  /** The designs to choose from. All cards of a programme look the same. */
  designs?: string[];
  /** The programme whose members the card is for. */
  affinityProgramName?: string;
}

const card = (offerId: string, name: string, terms: Terms) => {
  const { limits, remark = "", applicationFees, addOns = 0, transfers, picture = false, affinityProgramName } = terms;
  const { designs = ["C5410", "C54P4", "C54P5"] } = terms;
  return {
    offerId,
    offerName: name,
    groupId: "PGCC1",
    applicationFees: local(applicationFees).amount,
    details: {
      cardOfferDetails: {
        name,
        productCode: offerId.replace("OF4", "CC"),
        allowedCurrencies: [{ code: localCurrency() }],
        creditCardLimitDetail: [{ minimumCreditLimit: local(limits[0]), maximumCreditLimit: local(limits[1]) }],
        maxAddOnCardAllowed: addOns,
        balanceTransferAllowed: !!transfers,
        balanceTransferAttributes: transfers
          ? [
              {
                maximumNumberBalanceTransfer: transfers.count,
                maximumPercentCreditLimit: transfers.percent,
                minimumBalanceTransferAmount: local(transfers.minimum).amount,
                balanceTransferPromoCode: transfers.promoCode,
              },
            ]
          : [],
        pictureCardAllowed: picture,
        standardFeature: {
          creditCardOfferType: terms.creditCardOfferType,
          addOnCardAllowed: addOns > 0,
          backGroundContentId: designs,
        },
        affinityCard: !!affinityProgramName,
        ...(affinityProgramName && { affinityProgramName }),
        remarks: [remark],
      },
    },
  };
};

export const cardOffers = [
  card("OF401", "Classic Card", {
    creditCardOfferType: "Classic",
    limits: [20_000, 2_00_000],
    remark: `No fee in the first year, ${localCurrency() === "INR" ? "₹500" : "$5"} in each further one`,
    applicationFees: 500,
    addOns: 2,
    transfers: { count: 2, percent: 50, minimum: 1_000, promoCode: "MOVE50" },
  }),
  card("OF402", "Gold Card", {
    creditCardOfferType: "Gold",
    limits: [1_00_000, 10_00_000],
    applicationFees: 2_500,
    addOns: 5,
    transfers: { count: 3, percent: 75, minimum: 5_000, promoCode: "MOVE75" },
    picture: true,
  }),
  card("OF403", "Air Miles Card", {
    creditCardOfferType: "Gold",
    limits: [1_00_000, 5_00_000],
    applicationFees: 1_500,
    affinityProgramName: "Monsoon Air Miles",
    designs: [],
  }),
  card("OF404", "First Card", { creditCardOfferType: "Classic", limits: [5_000, 50_000], applicationFees: 0 }),
];
