/**
 * Supplies the Arabic texts for linking parties to a parent party. Keys differing only in case are
 * not interchangeable: common.partyID is the customer number, while fieldname.partyId is the
 * parent party's number. The errors spell out the linking rules: a party cannot be linked twice or
 * to itself, needs preferences with channel access enabled, and at least one must be chosen before
 * saving. A link also cannot be deleted while the party's and user's account access is active.
 * Searching needs either a number or a name.
 */
export const translations = () => ({
  "party-linkage": {
    common: {
      partyID: "رقم العميل",
      partyName: "اسم الطرف",
      emptyTableText: "لا توجد أطراف مرتبطة بالطرف الأصلي المختار.",
      deleteIcon: "حذف الطرف المختار",
      validatePartyId: "أدخل حروفًا وأرقامًا فقط.",
      validatePartyName: "أدخل اسم طرف صحيحًا.",
      transactionMessage: "اكتملت العملية.",
    },
    headers: {
      name: "ربط الأطراف",
      linkparties: "ربط الأطراف",
      linkedparties: "الأطراف المرتبطة",
      searchresults: "نتائج البحث",
      action: "الإجراء",
    },
    fieldname: {
      partyId: "رقم الطرف الأصلي",
      partyName: "اسم الطرف الأصلي",
      childpartyid: "رقم الطرف المرتبط",
      childpartyname: "اسم الطرف المرتبط",
      addReviewHeaderMsg: "طلبت تحديث الربط بين الأطراف. راجع التفاصيل قبل التأكيد.",
      addCreateReviewHeaderMsg: "طلبت إنشاء ربط بين الأطراف. راجع التفاصيل قبل التأكيد.",
    },
    errors: {
      partyAddedAlready: "الطرف المختار مضاف من قبل كطرف مرتبط.",
      parentPartyCheck: "الطرف المرتبط المختار هو الطرف الأصلي نفسه.",
      partyPreferenceCheck: "لا توجد تفضيلات للطرف المختار.",
      p2paccountsetupexists: "لا يمكن حذف الربط ما دام وصول الطرف والمستخدم إلى حساباته نشطًا.",
      idnamevalidation: "أدخل رقم الطرف أو اسمه.",
      emptyPartyCheck: "لم تختر طرفًا للربط. اربط طرفًا ثم احفظ.",
      channelAccessCheck: "الوصول إلى القنوات معطل في تفضيلات الطرف المختار.",
    },
    popupMessages: { backMessage: "إذا رجعت فستفقد كل التغييرات. هل تريد الرجوع بالتأكيد؟" },
  },
});
