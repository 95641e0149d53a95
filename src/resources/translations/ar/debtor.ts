/**
 * Holds the Arabic wording for adding, editing, listing and deleting debtors and for requesting
 * money from them. Placeholders in braces are plain characters here, and the caller gets them back
 * unfilled. The imageMessage words are feminine passives that agree with the word for photo in
 * uploadSuccess, so UPLOAD in the {message} slot reads "صورة المدين: رُفعت بنجاح"; a new action
 * needs a word of the same form. The delete question warns that the debtor's details are lost, and
 * {name} says whose.
 */
export const translations = () => ({
  debtor: {
    debtors: {
      managedebtor_header: "إدارة المدينين",
      confirmAddDebtor: "إضافة مدين",
      addnewRelationShip: "إضافة جديد",
      confirmEditDebtor: "تعديل المدين",
      debtorName: "اسم المدين",
      debtorIban: "رقم IBAN للمدين",
      accountName: "اسم الحساب",
      bankBICCode: "رمز BIC للبنك",
      nickname: "الاسم المختصر",
      photo: "الصورة",
      invalidIban: "أدخل رقم IBAN صحيحًا",
      reviewHeaderMsg: "بدأت طلب إضافة مدين. راجع التفاصيل قبل التأكيد!",
    },
  },
  "debtor-details": {
    details: "تفاصيل المدين",
    removePhoto: "إزالة الصورة",
    uploadSuccess: "صورة المدين: {message} بنجاح",
    imageMessage: { EDIT: "عُدّلت", UPLOAD: "رُفعت", REMOVE: "أُزيلت" },
  },
  "debtor-group-list": {
    debtors: {
      addnewdebtors: "إضافة مدينين جدد",
      labels: {
        header: "قائمة المدينين",
        biccode: "رمز BIC",
        searchBy: "الاسم",
        requestmoney: "طلب أموال",
        deleteDebtor: "حذف المدين",
        none: "ليس لديك مدينون بعد.",
      },
      message: {
        deleted: "- حُذف حساب المدين.",
        delete: "أنت على وشك حذف المدين {name} من قائمتك. سيُحذف المدين من التطبيق وستُفقد جميع تفاصيله! هل تريد المتابعة بالتأكيد؟",
      },
    },
  },
  "debtor-money-request": {
    debtors: {
      requestMoney: "طلب أموال",
      requstFrom: "الطلب من",
      selectDebtorNumber: "اختر رقم المدين",
      amount: "المبلغ",
      requestIn: "الطلب إلى حساب",
      receivedOn: "تاريخ الاستلام",
      note: "ملاحظة",
      reviewHeaderMsg: "بدأت عملية طلب أموال. راجع التفاصيل قبل التأكيد!",
    },
  },
});
