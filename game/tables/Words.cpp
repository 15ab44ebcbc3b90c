/*
 * Defines the row lists of help entries and of stopwords.
 */
#include "game/tables/Words.h"

decltype(helpInfo) helpInfo{"help_info"};
decltype(stopwords) stopwords{"stopword_data"};
