/*
 * Maps the codes of payment types to names, once under `table` and once at the top level. Both
 * sets draw on the same four pairs, so a changed word reaches every code that uses it.
 */
import { bundle } from "@/resources/bundle";

/**
 * The variants for India, the UK and SEPA share this pair: `UKDOMESTICFT_SI` is “Domestic
 * Transfer” in `table` and “Domestic” outside it.
 */
const domestic = { long: "Domestic Transfer", short: "Domestic" };
/**
 * Outside `table`, international drafts use the short name too, so changing it also renames them
 * there. In `table` they have a text of their own.
 */
const international = { long: "International Transfer", short: "International" };
const internal = { long: "Internal Transfer", short: "Internal" };
/**
 * Plain `SELFFT` has a name only at the top level, as do `REC` and `NONREC`, so these can't be
 * looked up in `table`.
 */
const self = { long: "Self Transfer", short: "Self" };

/** Names of the types of payment, by code. Tables use the longer ones in `table`. */
export const nls = bundle("transfer-types", {
  table: {
    INDIADOMESTICFT_SI: domestic.long,
    DOMESTICFT_SI: domestic.long,
    DOMESTICFT: domestic.long,
    UKDOMESTICFT_SI: domestic.long,
    SEPADOMESTICFT_SI: domestic.long,
    INTERNALFT_SI: internal.long,
    INTERNATIONALFT_SI: international.long,
    SELFFT_SI: self.long,
    INDIADOMESTICFT_PAYLATER: domestic.long,
    UKDOMESTICFT_PAYLATER: domestic.long,
    SEPADOMESTICFT_PAYLATER: domestic.long,
    INTERNALFT_PAYLATER: internal.long,
    INTERNATIONALFT_PAYLATER: international.long,
    SELFFT_PAYLATER: self.long,
    DOMESTICDRAFT: "Domestic Draft",
    DOMESTICDRAFT_PAYLATER: "Domestic Draft",
    INTERNATIONALDRAFT: "International Draft",
    INTERNATIONALDRAFT_PAYLATER: "International Draft",
    BILLPAYMENT: "Bill Payment",
  },
  INDIADOMESTICFT_SI: domestic.short,
  DOMESTICFT_SI: domestic.short,
  DOMESTICFT: domestic.short,
  UKDOMESTICFT_SI: domestic.short,
  SEPADOMESTICFT_SI: domestic.short,
  INTERNALFT_SI: internal.short,
  INTERNATIONALFT_SI: international.short,
  SELFFT_SI: self.short,
  INDIADOMESTICFT_PAYLATER: domestic.short,
  UKDOMESTICFT_PAYLATER: domestic.short,
  SEPADOMESTICFT_PAYLATER: domestic.short,
  INTERNALFT_PAYLATER: internal.short,
  INTERNATIONALFT_PAYLATER: international.short,
  SELFFT_PAYLATER: self.short,
  SELFFT: self.short,
  DOMESTICDRAFT: "Domestic Draft",
  DOMESTICDRAFT_PAYLATER: domestic.short,
  INTERNATIONALDRAFT: international.short,
  INTERNATIONALDRAFT_PAYLATER: international.short,
  BILLPAYMENT: "Bill Payment",
  REC: "Repeat Transfer",
  NONREC: "Scheduled Single Payment",
});
