/*
 * Texts for the list of favourites, its cards and its messages. The keys of `msgtype` are the
 * bank's transaction types, which `favouriteOf` looks up unchanged: `DOMESTICFT_PAYLATER` becomes
 * “Domestic Transfer Instruction”, and a type without an entry gets an empty name. `self` stands
 * in for a missing payee name, and `{name}` is filled with the favourite's account name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("favorites", {
  payments: {
    favoritesDetails: {
      title: "Favourites",
      nofavorites: "No Records Found",
      tableheader: "Favourite List",
      self: "Self",
      paynow: "Pay Now",
      remove: "Remove",
    },
    messages: {
      deleteSuccessMsg: "Favorite removed successfully",
      deleteFavoriteMsg: "Are you sure you want to delete favorite for {name}",
    },
    tableHeaders: {
      payeeName: "Beneficiary",
      transactionType: "Transfer Type",
      paymentDetails: "Account Details",
      nickName: "Nickname",
      amount: "Amount",
    },
    msgtype: {
      INTERNALFT: "Internal Transfer",
      INTERNALFT_PAYLATER: "Internal Transfer Instruction",
      DOMESTICFT: "Domestic Transfer",
      DOMESTICFT_PAYLATER: "Domestic Transfer Instruction",
      INTERNATIONALFT: "International Transfer",
      INTERNATIONALFT_PAYLATER: "International Transfer Instruction",
      SELFFT: "Self Transfer",
      SELFFT_PAYLATER: "Self Transfer Instruction",
      BILLPAYMENT: "Bill Payment",
      DONATION: "Donation",
      DOMESTICDRAFT: "Domestic",
      DOMESTICDRAFT_PAYLATER: "Domestic Instruction",
      INTERNATIONALDRAFT: "International",
      INTERNATIONALDRAFT_PAYLATER: "International Instruction",
    },
  },
});
