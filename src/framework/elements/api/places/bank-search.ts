import { observable, observableRef, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { viewModel } from "@/framework/screen";
import { type Bank, type BankCriteria, type BankPlace, searchBanks } from "@/records/banks";
import { nls } from "@/resources/nls/bank-lookup";
import { dependentOptions } from "../fields/dependent-options";
import { dropBlanks } from "../fields/drop-blanks";
import { bankNetworks } from "./banks";

/** A search for a bank whose code the user doesn't know. */
export function bankSearch(place: BankPlace) {
  const criteria = observable<BankCriteria>({ bankName: "", branchName: "", city: "", state: "", country: "" });
  const { countries } = bankNetworks[place.network];
  return viewModel({
    criteria: observable(criteria),
    /** For users who know the code after all. */
    byCode: observable({ code: "", bank: null as Bank | null }, { bank: observableRef }),
    /** Undefined if the network covers only one country. */
    country: countries && dependentOptions(criteria, { country: countries }),
    /** The reason why there was no search. */
    refusal: "",
    found: reading((criteria: BankCriteria) => searchBanks(place, criteria)),

    search() {
      dropBlanks(criteria);
      const given = Object.values(criteria).filter(Boolean).length;
      this.refusal = [nls.enterAnyOne, nls.searchErr][given] ?? "";
      return this.refusal ? this.found.clear() : this.found.read(toJS(criteria));
    },
  });
}
