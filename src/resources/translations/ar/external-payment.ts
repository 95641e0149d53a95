/**
 * Words a payment to a merchant in Arabic, from review to result. The outcomes and told groups
 * share the keys SUCCESS, CANCELLED and PENDING, one giving a short status and the other a
 * sentence with {amount}, so a new status needs an entry in both. The CANCELLED sentence and both
 * byAnother texts promise that nothing was debited, so they fit only where that holds.
 */
export const translations = () => ({
  "external-payment": {
    epi: {
      header: "إكمال الدفع",
      initiated: "بدأت دفعة إلى {merchant}.",
      check: "بدأت دفعة إلى {merchant}. راجع التفاصيل قبل التأكيد!",
      reference: "الرقم المرجعي",
      account: "اختر الحساب",
      from: "الحساب",
      amount: "المبلغ",
      charge: "رسوم الخدمة",
      total: "إجمالي المبلغ",
      review: "مراجعة",
      pay: "دفع",
      cancel: "إلغاء",
      cancelPayment: "هل تريد بالتأكيد إلغاء العملية؟",
      done: "تم",
      outcomes: { SUCCESS: "تم بنجاح!", CANCELLED: "ملغى", PENDING: "بانتظار الاعتماد" },
      told: {
        SUCCESS: "تم دفع {amount}.",
        CANCELLED: "أُلغيت دفعة بمبلغ {amount}. لم يُخصم أي مبلغ.",
        PENDING: "دفعة بمبلغ {amount} بانتظار الاعتماد.",
      },
      byAnother: {
        paid: "سدّد شخص آخر هذا الطلب من قبل. لم يُخصم أي مبلغ من حسابك.",
        waiting: "يسدّد شخص آخر هذا الطلب ودفعته بانتظار الاعتماد. لم يُخصم أي مبلغ من حسابك.",
      },
      external: "الرقم المرجعي الخارجي هو {number}",
    },
  },
});
